/** Percent-encodes all but letters, digits, "-", "_" and ".". */
export const urlEncode = (text: string): string =>
  encodeURIComponent(text).replace(
    /[^\w.%-]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );
