/** What a player has and sees after an action, in a form that can be compared with that of another run. */
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import { gutil_char } from '@/game';
import { gnet } from '@/net/gnet';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { redPoints } from '@/shell/redPoints/redPointTree';
import { UIBase } from '@/ui/frame/base/uiBase';
import { countDots } from '../dots';
import { takeProblems } from '../log';
import { isLayer, ownText, shownIn } from '../nodes';
import { takeTips } from '../screens';
import { me } from '../session';

const MOST_NAMED = 4;

/** Lists of what there is. An entry that occurs twice is listed twice. */
export interface Outcome {
  /** The player's record on the realm. */
  record: string[];
  layers: string[];
  texts: string[];
  tips: string[];
  dots: string[];
  /** Components that still wait for a reply, and a lost connection. */
  stuck: string[];
  /** Errors and warnings of client and realm since the last call. */
  problems: string[];
}

/** Times differ from run to run, since a reconnection takes a while. */
const isTime = (value: unknown) =>
  typeof value === 'number' && ((value > 1.7e12 && value < 2.2e12) || (value > 1.7e9 && value < 2.2e9));
export const withoutTimes = (text: string) =>
  text.replaceAll(/\d+(:\d\d)+|(\d+ ?(s|sec|seconds?|m|min|minutes?|h|秒)\b *)+/g, '…');

/** What the realm writes at a login or from time to time, whatever the player does. */
const WRITTEN_ANYWAY = /^(visits|champions|ladderRivals|ladder\.rivals|unseenReceipts)\./;

/** Cultivation grows by itself, and a silent line is waited for. */
const GROWS = process.env.INTERRUPT_BY_SILENCE ? 'userInfo.xiuWei=' : undefined;

function flatten(value: unknown, path: string, lines: string[] = []): string[] {
  if (typeof value === 'object' && value)
    for (const [key, inner] of Object.entries(value)) flatten(inner, path ? `${path}.${key}` : key, lines);
  else lines.push(`${path}=${isTime(value) ? 'time' : String(value)}`);
  return lines;
}

export function litDots(): string[] {
  countDots();
  return [...redPoints.values()]
    .filter(({ name, children }) => !children.length && redPointMgr.getIsShow(name))
    .map(({ name }) => name);
}

export function outcome(root: Node = game.root): Outcome {
  const shown = shownIn(root);
  return {
    record: flatten(me().data, '').filter((line) => !WRITTEN_ANYWAY.test(line) && !(GROWS && line.startsWith(GROWS))),
    layers: shown.filter(isLayer).map(({ name }) => name),
    // Some names are written downwards.
    texts: shown.map((node) => withoutTimes(ownText(node).replaceAll('\n', ''))).filter(Boolean),
    // Only the interrupted run can say that the connection is unstable.
    tips: takeTips().filter((tip) => tip !== gutil_char('NET_UNSTABLE_TO_CHECK')),
    dots: litDots(),
    stuck: [
      ...(gnet.ready() ? [] : ['the connection']),
      ...shown.filter((node) => node.getComponent(UIBase)?.isWaiting).map(({ name }) => name),
    ],
    problems: takeProblems().map((problem) => problem.split('\n', 1)[0]!),
  };
}

/** One line for each part of the outcome that differs: "-" marks what is missing, and "+" what is there in addition. */
export const differencesOf = <Part extends keyof Outcome>(
  expected: Pick<Outcome, Part>,
  found: Pick<Outcome, Part>,
): string[] =>
  (Object.keys(expected) as Part[]).flatMap((part) => {
    const signed = (sign: string, entries: string[]) =>
      entries.length
        ? [`${sign}${entries.slice(0, MOST_NAMED).join(' | ')}${entries.length > MOST_NAMED ? ' …' : ''}`]
        : [];
    const both = [
      // Some warnings are logged only the first time.
      ...(part === 'problems' ? [] : signed('-', missingIn(expected[part], found[part]))),
      ...signed('+', missingIn(found[part], expected[part])),
    ];
    return both.length ? [`${part}: ${both.join(' ')}`] : [];
  });

/** The entries of the first list that the second one lacks. */
function missingIn(entries: readonly string[], others: readonly string[]): string[] {
  const left = [...others];
  return entries.filter((entry) => {
    const index = left.indexOf(entry);
    if (index >= 0) left.splice(index, 1);
    return index < 0;
  });
}
