const RAW = [
  /undefined|NaN|\bnull\b|\bInfinity\b|\[object /,
  // A mark that no argument has replaced.
  /%[sd]|\{\w+\}/,
  // A text key, such as LYBAG_5 or AUTOCHOOSE.
  /\b[A-Za-z][A-Za-z\d]+_[A-Za-z\d]|^[A-Z]{6,}\d*$/,
  // Markup in a label that does not read it.
  /<\/?(color|c|b|size|outline|img|br)\b/,
];

/** Whether a text that a player sees holds something meant for the program. The tour and the monkey ask. */
export const isRawText = (text: string): boolean => RAW.some((pattern) => pattern.test(text));
