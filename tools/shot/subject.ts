/** One action before a picture. */
export type Step =
  | { kind: 'tap'; target: string; index: number }
  | { kind: 'point'; x: number; y: number }
  | { kind: 'tab'; index: number }
  | { kind: 'wait'; seconds: number };

/** The subject of a picture: a prefab, and the steps to take once it is open. */
export interface Subject {
  name: string;
  steps: Step[];
}

/** Reads "lyBag@1+pfItem:2+0.5s+360,700". */
export function parseSubject(text: string): Subject {
  const [name, ...steps] = text.split(/\+|(?=@\d)/).filter(Boolean);
  return { name: name!, steps: steps.map(parseStep) };
}

function parseStep(text: string): Step {
  if (/^@\d+$/.test(text)) return { kind: 'tab', index: Number(text.slice(1)) };
  if (/^[\d.]+s$/.test(text)) return { kind: 'wait', seconds: Number.parseFloat(text) };
  const point = /^(\d+),(\d+)$/.exec(text);
  if (point) return { kind: 'point', x: Number(point[1]), y: Number(point[2]) };
  const [, target, index = 0] = /^(.*?)(?::(\d+))?$/.exec(text)!;
  return { kind: 'tap', target: target!, index: Number(index) };
}
