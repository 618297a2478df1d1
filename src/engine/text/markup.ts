import { Color } from 'pixi.js';

/** A span of rich text with the style that its tags set. Unset properties come from the label. */
export interface Segment {
  text: string;
  color?: string;
  size?: number;
  bold?: boolean;
  underline?: boolean;
  outline?: { color: string; width: number };
  link?: { method: string; param: string };
  image?: { name: string; width?: number; height?: number; align: 'top' | 'center' | 'bottom'; rise: number };
}

type Style = Omit<Segment, 'text' | 'image'>;
type Attributes = Record<string, string>;

const VALUE = `'[^']*'|"[^"]*"|[^\\s>'"]+`;
/** "<name=value key=value … >", "</name>" or "</>". */
const TAG = new RegExp(`<(/?)([a-z]*)\\s*(?:=\\s*(${VALUE}))?((?:\\s+[a-z]+\\s*=\\s*(?:${VALUE}))*)\\s*/?>`, 'gi');
const ATTRIBUTE = new RegExp(`([a-z]+)\\s*=\\s*(${VALUE})`, 'gi');

const escapes: Record<string, string> = { '<': '&lt;', '>': '&gt;', '&': '&amp;', "'": '&apos;', '"': '&quot;' };
const signs: Record<string, string> = Object.fromEntries(
  Object.entries(escapes).map(([sign, escaped]) => [escaped, sign]),
);

/** Escapes markup, so that a player's input is shown literally in rich text. */
export const escapeRichText = (text: string): string => text.replace(/[<>&'"]/g, (sign) => escapes[sign]!);

const unescape = (text: string) => text.replace(/&(?:lt|gt|amp|apos|quot);/g, (escaped) => signs[escaped]!);

/** Strips a value's quotes, or the trailing slash of "<img src=name/>". */
const valueOf = (raw = '') => unescape(/^['"]/.test(raw) ? raw.slice(1, -1) : raw.replace(/\/$/, ''));

/** Normalises a colour name or hex value to "#rrggbb" or "#rrggbbaa". Returns undefined if it is invalid. */
function colorOf(value: string): string | undefined {
  const digits = /^#?((?:[0-9a-f]{3}){1,2}|[0-9a-f]{8})$/i.exec(value)?.[1];
  if (digits) return `#${digits.length === 3 ? digits.replace(/./g, '$&$&') : digits}`;
  try {
    return /^[a-z]+$/i.test(value) ? new Color(value).toHex() : undefined;
  } catch {
    return undefined;
  }
}

const sizeOf = (value: string | undefined) => {
  const size = Number.parseFloat(value ?? '');
  return size > 0 ? size : undefined;
};

/** The style change of each opening tag; nothing if its value is invalid. */
const openers: Record<string, (value: string, attributes: Attributes) => Style | undefined> = {
  color: (value) => {
    const color = colorOf(value);
    return color ? { color } : undefined;
  },
  size: (value) => {
    const size = sizeOf(value);
    return size ? { size } : undefined;
  },
  b: () => ({ bold: true }),
  u: () => ({ underline: true }),
  outline: (_value, { color = '', width }) => ({
    outline: { color: colorOf(color) ?? '#000000', width: sizeOf(width) ?? 1 },
  }),
  on: (_value, { click, param = '' }) => (click ? { link: { method: click, param } } : undefined),
};

const tags = new Map(Object.entries(openers));

/** Reads rich text. A tag that is broken or unknown is shown as it is written. */
export function parseMarkup(markup: string): Segment[] {
  const segments: Segment[] = [];
  const open: { name: string; style: Style }[] = [];
  let style: Style = {};
  let shown = 0;

  const add = (text: string) => {
    if (text) segments.push({ ...style, text });
  };

  for (const match of markup.matchAll(TAG)) {
    const [tag, slash, rawName = '', value, rawAttributes = ''] = match;
    const name = rawName.toLowerCase();
    const attributes: Attributes = {};
    for (const [, key, raw] of rawAttributes.matchAll(ATTRIBUTE)) attributes[key!.toLowerCase()] = valueOf(raw);

    let effect: (() => void) | undefined;
    if (slash) {
      // "</c>" is short for "</color>". A closing tag without a matching open tag closes the innermost one.
      const index = open.findLastIndex((one) => one.name === (name === 'c' ? 'color' : name));
      if (open.length && (tags.has(name) || name === 'c' || !name)) effect = () => open.splice(index, 1);
    } else if (name === 'br') effect = () => add('\n');
    else if (name === 'img' && attributes.src)
      effect = () => segments.push({ ...style, text: '', image: imageOf(attributes) });
    else {
      const change = tags.get(name)?.(valueOf(value), attributes);
      if (change) effect = () => open.push({ name, style: change });
    }
    if (!effect) continue;
    add(unescape(markup.slice(shown, match.index)));
    shown = match.index + tag.length;
    effect();
    style = Object.assign({}, ...open.map((one) => one.style));
  }
  add(unescape(markup.slice(shown)));
  return segments;
}

const imageOf = ({ src, width, height, align, offset }: Attributes): Segment['image'] => ({
  name: src!,
  width: sizeOf(width),
  height: sizeOf(height),
  align: align === 'top' || align === 'bottom' ? align : 'center',
  rise: Number.parseFloat(offset ?? '') || 0,
});
