/** The colours of light around figures and effects; the same names as in the names of pictures, "fox-head.jade". */
export const tones = {
  pale: '#ecdcb2',
  gold: '#e6ae4a',
  jade: '#74c79b',
  azure: '#74b5e8',
  violet: '#b48ce8',
  ember: '#f0915a',
  cinnabar: '#e8685a',
  iron: '#b3bfc0',
  ink: '#41564e',
};

export type Tone = keyof typeof tones;

export const isTone = (name: string): name is Tone => name in tones;

/** Mixes a tone with a `share` of white, for the bright core of a light. */
export function bright(tone: Tone, share = 0.5): string {
  const byte = (at: number) => {
    const value = Number.parseInt(tones[tone].slice(at, at + 2), 16);
    return Math.round(value + (255 - value) * share)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${byte(1)}${byte(3)}${byte(5)}`;
}
