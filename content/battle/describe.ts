/** Highlights the numbers in a description. */
export const colourNumbers = (text: string): string =>
  text.replaceAll(/\d+(?:\.\d+)?%?/g, (number) => `<color=#c6663e>${number}</color>`);
