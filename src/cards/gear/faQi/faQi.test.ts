/*
 * Plays the life of a magic tool through the real screens: activating it in a slot, raising it,
 * recycling it, its clash with a jade, and its first presentation. Each case enters with chosen
 * goods and card fields, taps through the page and its dialogs, and then reads the stored card,
 * the goods left and the skills that the hero takes into battle. The skill checks rely on a tool
 * of level n giving the skill of grade n of its kind.
 */
import { describe, expect, it } from 'vitest';
import { toolOf } from '#content/cards/gear/faQi';
import { jadeOf } from '#content/cards/gear/fuBao';
import { JADE, STONES } from '#content/cards/gear/materials';
import { passiveOf } from '#content/cards/gear/passives';
import { arrange, enter, isOpen, layer, me, requestsTo, skipGuides, takeTips, tapOutside, wait } from '#play';
import { amountOf, give, pay } from '../../../../realm/server/goods';
import { SMCARD_PROTO } from '../../cardProto';
import { CardUtilsDetails, ECardTab } from '../../redPoints/cardUtilsDetails';
import { card, enterWith, heroInBattle, openPage } from '../armsTesting';

const KIND = 5;
const TOOL = toolOf(KIND);
/** A saint, which has four slots. */
const id = 7201;
const hasDot = () => CardUtilsDetails.checkRed(card(), ECardTab.FA_QI);

describe('a magic tool', () => {
  it('is activated and raised, and its skill reaches the battle', async () => {
    await enterWith(
      [
        [TOOL, 15],
        [STONES, 10000],
      ],
      { id },
    );
    expect(hasDot()).toBe(true);
    const page = await openPage('Tools');
    await page.tap('slots slot', 0);
    await layer('lyFaQiActivate').tap('btnOk');
    await tapOutside();
    expect(heroInBattle().skills).toContain(passiveOf(KIND, 1));
    // Parts are left, but a card holds one tool of a kind.
    expect(hasDot()).toBe(false);

    await page.tap('slots slot', 0);
    await layer('lySkillDetail').tap('btnUp');
    await layer('lyFaQiUpLv').tap('btnBaoLiu');
    expect(layer('lySMCardUpStarResultNew').text).toContain('Bedrock II');
    expect(heroInBattle().skills).toContain(passiveOf(KIND, 2));
    // Activating and raising took ten of the fifteen parts between them.
    expect(amountOf(me(), TOOL)).toBe(5);
  });

  it('needs its star and its parts', async () => {
    await enterWith([], { id, star: 6 });
    const page = await openPage('Tools');
    // With six stars the second slot is still locked, so this tap gives only the star tip. The
    // first slot is open, and its dialog then refuses for want of parts, before any request is
    // sent.
    await page.tap('slots slot', 1);
    await page.tap('slots slot', 0);
    await layer('lyFaQiActivate').tap('btnOk');
    expect(takeTips()).toEqual([expect.stringMatching(/At \d+ stars/), expect.stringContaining('War drum')]);
    expect(requestsTo(SMCARD_PROTO.FAQI_UNLOCKFAQI)).toEqual([]);
  });

  it.each([
    ['btnCZ', { id: TOOL, lv: 1 }, 15],
    ['btnXX', null, 16],
  ])('gives parts back through %s', async (button, left, parts) => {
    // The tool starts at level 3. One button leaves it in the slot at level 1, the other empties
    // the slot and returns one part more.
    await enterWith([[JADE, 20]], { id, faQi: [{ id: TOOL, lv: 3 }] });
    await (await openPage('Tools')).tap('slots slot', 0);
    await layer('lySkillDetail').tap(button);
    await layer('lyHunQiRecycle').tap('btnGo');
    expect([card().faQi, amountOf(me(), TOOL)]).toEqual([[left], parts]);
  });

  it("is marked beside a jade's skill of its kind, and only the higher one fights", async () => {
    // The jade carries grade 2 of the skill that the tool has at grade 1, so the battle must have
    // grade 2 alone.
    const jade = { id: jadeOf(4), _id: 'jade', attrSkills: [{ id: passiveOf(KIND, 2) }] };
    await enterWith([], { id, faQi: [{ id: TOOL, lv: 1 }], equipment: [null, null, null, null, jade] });
    expect((await openPage('Tools')).has('nWarn')).toBe(true);
    const { skills } = heroInBattle();
    expect([1, 2].map((grade) => skills.includes(passiveOf(KIND, grade)))).toEqual([false, true]);
  });

  it('is presented once, when the player first has the parts of it', async () => {
    await enter('new', { home: true, arrange: skipGuides });
    const shown: boolean[] = [];
    for (const parts of [4, 1, 5]) {
      await arrange((player) => give(player, [[TOOL, parts]]));
      await wait(1);
      shown.push(isOpen('lySMNewFaqi'));
      if (shown.at(-1)) {
        expect(layer('lySMNewFaqi').text).toContain('Bedrock I');
        await tapOutside();
        // Paying the five parts away lets the last gift reach the price again, which shows that
        // the stored list, and not the amount, keeps the tool from being presented twice.
        await arrange((player) => pay(player, [[TOOL, 5]]));
      }
    }
    expect(shown).toEqual([false, true, false]);
  });
});
