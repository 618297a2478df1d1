import { expect, test } from 'vitest';
import { loadForTest } from '@/config/loadedTables';
import { linkTextOf } from '@/config/lookups/tableRows';
import { EResourceId } from '@/core/constants/goods';
import { ELogId } from '@/core/constants/logIds';
import { env } from '@/core/start/env';
import { ELanguageType } from '@/core/text/textTables';
import { DAY_MS } from '@/core/time/days';
import { buildContent } from '../../tools/content';
import type { Player } from '../server/player';
import { systems } from '../server/systems';
import { newPlayer, openTestRealm } from '../server/testing';
import { claimPrizes, linkOfLayer, type Prizes } from './prizes';

const { archive } = await buildContent();
const listed = systems.flatMap(({ prizes = [] }) => prizes);

test.each([
  [ELanguageType.ZH, /作废/],
  [ELanguageType.EN, /lapse/],
])('in %s, a letter can name every mode, and the rules say what lapses', (language, sentence) => {
  env.gutil_code = language;
  loadForTest(archive);
  const textOf = ({ layer }: Prizes, field: string) => linkTextOf(linkOfLayer(layer), field);
  expect(listed.filter((prizes) => !textOf(prizes, 'name')).map(({ layer }) => layer)).toEqual([]);
  const silent = listed.filter((prizes) => prizes.unclaimed === 'lapses' && !sentence.test(textOf(prizes, 'rule')));
  expect(silent.map(({ layer }) => layer)).toEqual([]);
});

const WEDNESDAY = new Date(2030, 0, 9, 10).getTime();

/** A mode that opens at a high level. */
const LATE = 'lyWMZBMain';

const prizesPer = (per: 'day' | 'week', unclaimed: Prizes['unclaimed'] = 'mailed', layer = 'lyBag'): Prizes => ({
  layer,
  until: per,
  tally: () => ({ key: `test.${layer}.${per}.${unclaimed}`, per }),
  all: () => [1, 2, 3].map((id) => ({ id, isEarned: id < 3, goods: [[EResourceId.XIAN_YU, 10 * id]] })),
  unclaimed,
});

test('what is left of a day or week comes by letter, once, whether the realm was on or off', async () => {
  const [daily, weekly] = [prizesPer('day'), prizesPer('week')];
  const prizes = [daily, weekly, prizesPer('day', 'lapses'), prizesPer('day', 'mailed', LATE)];
  let now = WEDNESDAY;
  const open = await openTestRealm([{ prizes }], () => now);
  const play = (player: Player) => {
    open.realm.transact(() => open.realm.visits.loginData(player));
    open.realm.transact(() => claimPrizes(player, daily, [1]));
  };
  const links = ['lyBag', LATE].map((layer) => String(linkOfLayer(layer)));
  const lettersOf = ({ view }: Player) =>
    view.mails
      .filter(({ mailId, param }) => mailId === ELogId.MAIL_PRIZES && links.includes(param[0]!))
      .map(({ ts, items }) => [ts, items[0]!.num]);

  const { uid } = newPlayer(open.realm);
  play(open.realm.players.get(uid)!);
  const midnight = new Date(2030, 0, 10).getTime();
  const monday = new Date(2030, 0, 14).getTime();
  const due = [
    [monday - 1, 30],
    [midnight - 1, 20],
  ];

  const records = structuredClone([...open.saves.readAll()]);
  for (; now < monday + DAY_MS; now += DAY_MS / 4) open.realm.tick();
  expect(lettersOf(open.realm.players.get(uid)!)).toEqual(due);
  await open.stop();

  const later = await openTestRealm([{ prizes }], () => now, records);
  expect(lettersOf(later.realm.players.get(uid)!)).toEqual(due);
  await later.stop();
});
