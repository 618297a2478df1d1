/*
 * Plays a jade from its first entries through recasting, the lucky recast and quenching. A recast
 * writes its result to nextAttrSkills, and only saving moves it to attrSkills, so the cases watch
 * both lists. Most cases start from one red jade in the fifth gear slot with fixed entries, and
 * change only the fields and goods that they need.
 */
import { describe, expect, it } from 'vitest';
import { jadeOf } from '#content/cards/gear/fuBao';
import { JADE_LOCK, JADE_MARROW, STONES, UNCUT_JADE } from '#content/cards/gear/materials';
import { passiveOf } from '#content/cards/gear/passives';
import { isOpen, layer, me, open, relogin, takeTips, wait } from '#play';
import { gui } from '@/game';
import { amountOf } from '../../../../realm/server/goods';
import { card, enterWith, HERO, heroInBattle, openPage } from '../armsTesting';
import type { EquipmentEntry } from '../gearTypes';
import { isSkill, rollEntries, skillsOfGroup } from './fuBaoRules';

const RED = jadeOf(6);
const [FIRST, SECOND] = [passiveOf(3, 1), passiveOf(4, 1)];
/**
 * Two attributes and then two skills; an entry without a num counts as a skill.
 */
const attrSkills = [{ id: 1, num: 7 }, { id: 6, num: 7 }, { id: FIRST }, { id: SECOND }];
const wearing = (more: EquipmentEntry = {}) => ({
  equipment: [null, null, null, null, { id: RED, _id: 'red', attrSkills, ...more }],
});
/**
 * Index 4 of the equipment is the slot that the page names slot5.
 */
const place = { cardUid: HERO, eType: 4 };
const jade = () => card().equipment[4]!;

describe('a jade', () => {
  it('arrives with rolled entries whose skills reach the battle', async () => {
    await enterWith([[RED, 1]]);
    await (await openPage('Gear')).tap('slot6');
    await layer('lySMCardEquipList').tap('btnWear');
    const entries = card().equipment[5]!.attrSkills!;
    // A new jade lists its attributes before its skills.
    expect(entries.map(isSkill)).toEqual([false, false, true, true]);
    expect(heroInBattle().skills).toEqual(expect.arrayContaining([entries[2].id, entries[3].id]));
  });

  it('keeps locked entries in a recast, whose result survives a reload and counts once it is saved', async () => {
    await enterWith(
      [
        [UNCUT_JADE, 8],
        [JADE_LOCK, 7],
      ],
      wearing(),
    );
    await (await openPage('Gear')).tap('slot5');
    await layer('lyItemDetail2').tap('btnHC');
    const dialog = layer('lyFuBaoChongZhu');
    // With all four entries locked the recast is refused, so there is nothing to save either, and
    // both taps end in tips.
    for (const position of [0, 1, 2, 3]) await dialog.tap('btnLock', position);
    await dialog.tap('btnRecast');
    await dialog.tap('btnSave');
    expect(takeTips()).toEqual(['Leave at least one entry unlocked', 'There is no result to save']);

    // A second tap unlocks, so positions 0 and 3 stay locked.
    for (const position of [1, 2]) await dialog.tap('btnLock', position);
    await dialog.tap('btnRecast');
    const result = jade().nextAttrSkills!;
    // The price of locks is multiplied by their number: two locked entries take six of the seven,
    // three each.
    expect([result[0], result[3], amountOf(me(), JADE_LOCK)]).toEqual([attrSkills[0], attrSkills[3], 1]);
    // The worn entries stay as they were until the result is saved. Position 1 is the second
    // attribute, which is rolled from the high properties.
    expect([jade().attrSkills, result[1].num! >= 300]).toEqual([attrSkills, true]);

    await relogin();
    await (await open('lyFuBaoChongZhu', place)).tap('btnSave');
    expect(jade()).toMatchObject({ attrSkills: result, nextAttrSkills: [] });
  });

  it('draws its skills from three picks in a lucky recast, which is free', async () => {
    // Twenty recasts make the next one lucky, and no goods are given, so a price would stop it.
    await enterWith([], wearing({ recastNum: 20 }));
    await (await open('lyFuBaoChongZhu', place)).tapText('Lucky recast');
    const picker = layer('lyFuBaoChongZhuSelect');
    await picker.tap('btnOk');
    // The first tap on the button came with nothing picked, and the fourth pick here exceeds the
    // limit of three; each gives its own tip.
    for (const index of [0, 1, 2, 3]) await picker.tap('nBtn', index);
    expect(takeTips()).toEqual(['Pick three skills', 'You can pick three skills at most']);
    await picker.part('nBtn', 0).hold(0.5);
    expect(isOpen('lySkillDetail')).toBe(true);
    gui.closeLayer('lySkillDetail');
    await wait(0.5);
    await picker.tap('btnOk');
    const rolled = jade()
      .nextAttrSkills!.filter(isSkill)
      .map(({ id }) => id);
    expect(skillsOfGroup(1).slice(0, 3)).toEqual(expect.arrayContaining(rolled));
    // Two different skills come from the three picks, and the count towards the next lucky recast
    // starts again at zero.
    expect([new Set(rolled).size, jade().recastNum]).toEqual([2, 0]);
  });

  it('gains an attribute and two higher skills in three quenches, and keeps those through recasts', async () => {
    await enterWith(
      [
        [JADE_MARROW, 30],
        [STONES, 300000],
      ],
      wearing({ nextAttrSkills: attrSkills }),
    );
    const dialog = await open('lyFuBaoQuench', place);
    // The first quench adds the fifth entry, the second raises the first skill and the third
    // raises the second. The dialog closes after the last.
    for (let step = 0; step < 3; step++) await dialog.tapText('Quench');
    expect([isOpen('lyFuBaoQuench'), jade().id, jade().attrSkills!.length]).toEqual([false, RED + 3, 5]);
    // An unsaved recast result is quenched along with the worn entries, so saving it later loses
    // nothing.
    expect(jade().nextAttrSkills).toEqual(jade().attrSkills);
    expect(heroInBattle().skills).toEqual(expect.arrayContaining([FIRST + 1, SECOND + 1]));
    // Rolled without locks, the first skill is raised from two quenches on and the second from
    // three, so after three both come out at grade 2, the last digit of the id.
    expect(
      rollEntries(jade(), [])
        .filter(isSkill)
        .map(({ id }) => id % 10),
    ).toEqual([2, 2]);
  });
});
