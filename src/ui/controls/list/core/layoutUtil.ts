/** The position of a grid item: x from the content's centre line or left edge, y from its top or centre line. */
export type Place = [x: number, y: number];

/** How far the first cell of a line of `cells` lies from the line's centre. */
const halfLine = (cells: number, pitch: number) => ((cells - 1) * pitch) / 2;

/** The number of cells in the line of item `i`. An incomplete last line counts only its own cells if it is centred. */
const cellsInLine = (i: number, perLine: number, centred: boolean, count: number) => {
  const rest = count % perLine;
  return centred && rest && i >= count - rest ? rest : perLine;
};

/** Grid position calculations. The parameters are item sizes, then rows or columns, then gaps. */
export const LayoutUtil = {
  vertical_layout(
    i: number,
    w: number,
    h: number,
    columns = 1,
    gapX = 0,
    gapY = 0,
    autoCenter = false,
    count = 0,
  ): Place {
    const x = (i % columns) * (w + gapX) - halfLine(cellsInLine(i, columns, autoCenter, count), w + gapX);
    return [x, 0 - Math.floor(i / columns) * (h + gapY)];
  },

  horizontal_layout(
    i: number,
    w: number,
    h: number,
    rows = 1,
    gapX = 0,
    gapY = 0,
    autoCenter = false,
    count = 0,
  ): Place {
    const y = halfLine(cellsInLine(i, rows, autoCenter, count), h + gapY) - (i % rows) * (h + gapY);
    return [Math.floor(i / rows) * (w + gapX), y];
  },

  /** Pages side by side, each filled row by row. */
  horizontal_layout_page(
    i: number,
    w: number,
    h: number,
    rows: number,
    gapX: number,
    gapY: number,
    perPage: number,
    pageGap: number,
  ): Place {
    const page = Math.floor(i / perPage);
    const inPage = i - page * perPage;
    const columns = Math.floor(perPage / rows);
    const x = page * columns * (w + gapX) + pageGap / 2 + page * (pageGap - gapX) + (inPage % columns) * (w + gapX);
    return [x, halfLine(rows, h + gapY) - Math.floor(inPage / columns) * (h + gapY)];
  },

  /** Pages one below the other. */
  vertical_layout_page(
    i: number,
    w: number,
    h: number,
    columns: number,
    gapX: number,
    gapY: number,
    perPage: number,
    pageGap: number,
    autoCenter = false,
    count = 0,
  ): Place {
    const [x, y] = LayoutUtil.vertical_layout(i, w, h, columns, gapX, gapY, autoCenter, count);
    return [x, y - (Math.floor(i / perPage) * (pageGap - gapY) + pageGap / 2)];
  },

  /** How many columns fit into a width. */
  getAutoCol: (size: number, item: number, gap: number): number => Math.floor((size - item) / (item + gap)) + 1,
  getAutoRow: (size: number, item: number, gap: number): number => Math.floor((size - item) / (item + gap)) + 1,
};
