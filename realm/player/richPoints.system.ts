// The rich account begins with cards, treasures and progress that it never earned, so nothing has counted them.
import { CARDEQUIPTYPE } from '@/cards/cardTypes';
import { wornIn } from '@/cards/gear/equipment/slotRules';
import { gxls } from '@/config/gxls';
import { treasureRow } from '@/growth/lingBao/lingBaoRules';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { type PlayerRecord, system } from '../server/system';

const highest = (values: readonly number[]) => Math.max(0, ...values);

/** The points that follow from a record and that their own systems don't count at creation. */
function pointsImpliedBy(record: PlayerRecord): Partial<Record<EPointKey, number>> {
  const { cards, treasures, shenQi, resonanceSlots, towerFloors, dyzs } = record;
  const treasuresOf = (quality: number) => treasures.filter(({ id }) => treasureRow(id)?.quality === quality).length;
  return {
    [EPointKey.CARD_LEVEL]: highest(cards.map(({ lv }) => lv)),
    [EPointKey.CARD_UPGRADE]: cards.reduce((sum, { lv }) => sum + lv - 1, 0),
    [EPointKey.MAX_STAR]: highest(cards.map(({ star }) => star)),
    [EPointKey.GAIN_FIVE_STAR]: cards.filter(({ star }) => star >= 5).length,
    [EPointKey.HUN_QI]: highest(cards.map(({ equipment }) => wornIn(equipment, CARDEQUIPTYPE.SHENQI)?.lv ?? 0)),
    [EPointKey.RESONANCE_SLOTS]: resonanceSlots.length,
    [EPointKey.LING_BAO_BLUE]: treasuresOf(3),
    [EPointKey.LING_BAO_PURPLE]: treasuresOf(4),
    [EPointKey.LING_BAO_ORANGE]: treasuresOf(5),
    [EPointKey.SHEN_QI]: shenQi.actList.length,
    [EPointKey.SHEN_QI_LEVEL]: highest(shenQi.actList.map(({ lv }) => lv)),
    [EPointKey.TOTAL_TOWER]: Object.values(towerFloors).reduce((sum, next) => sum + next - 1, 0),
    [EPointKey.DYZS_BASE_MAX]: dyzs.best,
  };
}

export default system({
  /** Systems run in the order of their paths, so the gear of `cards/` is worn by now. Today's tasks stay undone. */
  created(player) {
    if (!player.view.rich) return;
    for (const [key, value] of Object.entries(pointsImpliedBy(player.view)))
      player.data.point[gxls.getter.getPointType(key as EPointKey, EPointCycleType.FOREVER)] = value;
  },
});
