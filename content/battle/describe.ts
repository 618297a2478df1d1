/** Numbers in a description stand out. */
export const colourNumbers = (text: string): string =>
  text.replaceAll(/\d+(?:\.\d+)?%?/g, (number) => `<color=#c6663e>${number}</color>`);
