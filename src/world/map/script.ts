/** Whether a text is written in Chinese characters, which may be broken anywhere or stacked vertically. */
export const isIdeographic = (text: string): boolean => /\p{Script=Han}/u.test(text);
