namespace Festoria.Engine;

/// <summary>Room for the letters of all fonts. They begin on the interface's page, so that buttons and their words are drawn in one go.</summary>
internal sealed class LetterPages
{
    private const int Side = 1024, Gap = 2;
    private Page? page;
    private int x, y, row;

    public void BeginOn(Page first) => (page, x, y, row) = (first, 0, first.FreeRow, 0);

    public (Page Page, int X, int Y) Write(byte[] ink, int width, int height)
    {
        if (page != null && x + width + Gap > page.Width) (x, y, row) = (0, y + row, 0);
        if (page == null || y + height + Gap > page.Height) (page, x, y, row) = (new Page(Side, Side), 0, 0, 0);
        var place = (page, x, y);
        page.Letters.Add(new(x, y, width, height, ink));
        (x, row) = (x + width + Gap, Math.Max(row, height + Gap));
        return place;
    }
}
