/** The icon of a price within a text, as high as the text. Its frame is the first value that fills the text. */
export const PRICE_ICON = '<img src=%s width=36 height=36 align=center/>';
