/*
 * Runs a battle between two line-ups that are read from device storage through `testFightSetup`.
 * `sideOf` builds one side from its stored cards and role, `onPrepare` plays both with the stored
 * seed, and `finish` opens the statistics.
 */
import { gui, gutil_char, gxls } from '@/game';
import { IFightController } from '../controllers/iFightController';
import { ECardSimpleType, type FightSide } from '../flowTypes';
import { localRole } from './localSides';
import { testCardsOf, testRoleOf, testSeed } from './testFightSetup';

function sideOf(side: 0 | 1): FightSide {
  const cards = testCardsOf(side).map(({ id, lv, star, pos, skill }) => {
    const card = gxls.getter.getCard(id, { lv, star, position: pos });
    // The extra skill is added to a new array, after the card's own skills.
    return skill ? { ...card, skillConfigs: [...card.skillConfigs, gxls.getter.parseSkillConfig(skill)] } : card;
  });
  const { lv, name, simple, shenqi: { id = '', ...growth } = {} } = testRoleOf(side);
  // "12&15" gives [12, 15], and parts that are no number are dropped. The artifacts all share the
  // one stored `lv` and `star`.
  const artifacts = String(id).split('&').map(Number).filter(Boolean);
  const role = localRole(
    lv || 1,
    artifacts.map((artifact) => ({ ...growth, id: artifact })),
  );
  role.name = name || gutil_char(side ? 'LYFIGHT_ENEMY_SIDE' : 'LYFIGHT_OWN_SIDE');
  return { role, cards, simple: simple || ECardSimpleType.CARD };
}

/** The developers' battle between two stored line-ups. It ends on the statistics and leaves the screen open. */
export class TestFightController extends IFightController {
  override onPrepare(): boolean {
    return this.playLocal([sideOf(0), sideOf(1)], { seeds: testSeed() });
  }

  override finish(): void {
    // Without a current battle there are no statistics, and no layer opens.
    const statistics = this._mgr.current?.getStatistics();
    if (statistics) gui.openLayer('lyFightRecord', statistics);
  }
}
