import { expect, it } from 'vitest';
import { enter, isOpen, layer, me, open, requestsTo, until, wait } from '#play';
import { amountOf, give, pay } from '#realm/server/goods';
import { pointValue } from '#realm/server/points';
import { EResourceId, gui, gxls } from '@/game';
import { TemplateActivityProto } from '../templateProto';

const [TALISMAN, JADE] = [2704001, EResourceId.XIAN_YU];
const ZHUJIU = 4201;

it('calls the god of the turn within ten draws, and pays either with talismans or with jade', async () => {
  await enter('rich', {
    during: 'shenKa',
    arrange: (player) => {
      player.data.eventWishes = {};
      pay(player, [[TALISMAN, amountOf(player, TALISMAN)]]);
      give(player, [[TALISMAN, 10]]);
    },
  });
  const gods = () => me().view.cards.filter(({ id }) => id === ZHUJIU).length;
  const granted = () => gxls.getter.getPointIdsByKey('sixXinYuanCount').some((id) => pointValue(me(), id));
  const held = gods();
  const page = await open('lyShenKaChallenge', { idx: 2 });
  await until(() => page.text.includes('Within 10: Zhujiu'));
  await page.tapText('Call ten times');
  await until(() => isOpen('lyXinYuanRecruitAction'), 8);
  await wait(2);
  expect([gods() > held, amountOf(me(), TALISMAN), granted()]).toEqual([true, 0, true]);

  const results = layer('lyXinYuanRecruitAction');
  const jade = amountOf(me(), JADE);
  await results.tapText('Summon ×10');
  await wait(2);
  expect([jade - amountOf(me(), JADE), requestsTo(TemplateActivityProto.XINYUAN_DRAW).length]).toEqual([1600, 2]);
  await results.tapText('Summon ×10');
  expect(isOpen('lyItemSource')).toBe(true);
  gui.closeLayer('lyItemSource');
  await results.tapText('OK');
  expect(isOpen('lyXinYuanRecruitAction')).toBe(false);

  await page.tap('btnRewardYuLan');
  expect(layer('lyBlessingTips').text).toContain('%');
});
