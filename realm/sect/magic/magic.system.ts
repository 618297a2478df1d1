import { type EJmMagicId, magicKeys } from '@/battle/attributes/sources/magic';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import '@/sect/jmAccessor';
import { afterStep, stepCosts, stepsOf } from '@/sect/magic/magicRules';
import { ZongMenProto } from '@/sect/sectEvents';
import type { SectMagicEntry } from '@/sect/sectTypes';
import { refreshPower } from '../../cards/formation.system';
import { give, isCount, pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { sectOf } from '../sects';

type MagicKey = (typeof magicKeys)[number];
type Magic = Required<SectMagicEntry>;

declare module '../../server/system' {
  interface PlayerRecord {
    /** The sect's magics stay with the player who leaves it. */
    sectMagic: Record<MagicKey, Magic>;
  }
}

/** A rich character has come some way in each. */
const RICH = [
  { lv: 12, subLv: 3 },
  { lv: 9, subLv: 5 },
  { lv: 10, subLv: 0 },
  { lv: 7, subLv: 2 },
];

const goodsOf = (list: readonly { id: number; num: number }[]) => list.map(({ id, num }): Goods => [id, num]);

function setMagic(player: Player, magic: Magic): void {
  const key = magicKeys[magic.id]!;
  player.data.sectMagic[key] = magic;
  player.notify({ jm: { selfDetail: { magic: { [key]: magic } } } });
  refreshPower(player);
}

const magicOf = ({ view }: Player, id: number): Magic | undefined =>
  Object.hasOwn(magicKeys, id) ? view.sectMagic[magicKeys[id as EJmMagicId]!] : undefined;

export default system({
  start: ({ rich }) => {
    const magics = rowsOf(EXlsName.JIE_MENG_MAGIC).map(({ id }, index): [MagicKey, Magic] => [
      magicKeys[id]!,
      { id, lv: 1, subLv: 0, resetNum: 0, ...(rich && RICH[index]) },
    ]);
    return { sectMagic: Object.fromEntries(magics) as Record<MagicKey, Magic> };
  },

  growthReaders: {
    magic: ({ view }) => view.sectMagic,
  },

  selfReaders: {
    magic: ({ view }) => view.sectMagic,
  },

  routes: {
    [ZongMenProto.LV_UP_MAGIC](player, { id = 0, num = 1 }) {
      let magic = magicOf(player, id);
      if (!magic || !isCount(num, stepsOf(id))) return refuse(EStatusCode.INVALID_PARAM);
      if (!sectOf(player)) return refuse(EStatusCode.NO_SECT);
      for (let step = 0; step < num; step++) {
        const costs = stepCosts(magic);
        if (!costs.length) return refuse(EStatusCode.CONDITION_NOT_MET);
        const refusal = pay(player, costs);
        if (refusal) return refusal;
        magic = afterStep(magic);
      }
      setMagic(player, magic);
    },

    [ZongMenProto.RESET_MAGIC](player, { id = 0 }) {
      const magic = magicOf(player, id);
      if (!magic) return refuse(EStatusCode.INVALID_PARAM);
      if (!sectOf(player)) return refuse(EStatusCode.NO_SECT);
      const { lv, subLv, resetNum } = magic;
      if (lv <= 1) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, goodsOf(gxls.getter.getJmMagicResetSpend(id, resetNum, lv, subLv)));
      if (refusal) return refusal;
      const { items } = give(player, goodsOf(gxls.getter.getJmMagicResetReturn(id, lv, subLv)));
      setMagic(player, { id, lv: 1, subLv: 0, resetNum: resetNum + 1 });
      return { reward: items };
    },
  },
});
