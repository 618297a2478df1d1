import { getXiuWeiDanAdd, getXiuWeiDanNum } from '@/battle/attributes/perks';
import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { mixinArrById } from '@/core/data/lists';
import { afterLevelUp, getXianShuLvUpSpends, isPerfect, passedLevels, spellRow } from '@/growth/spells/spellRules';
import { XianShuProto } from '@/growth/spells/spellTypes';
import type { LearnedSpell } from '@/growth/spells/spellTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { refreshPower } from '../cards/formation.system';
import { pillPerks } from '../items/bag.system';
import { isCount, pay } from '../server/goods';
import type { Player } from '../server/player';
import { count, isReached } from '../server/points';
import { refuse, system } from '../server/system';
import { creditCultivation } from './cultivation.system';

declare module '../server/system' {
  interface PlayerRecord {
    spells: LearnedSpell[];
  }
}

const MOST_LEVELS_AT_ONCE = 100;
/** The points that hold the highest level among the spells of each quality, from quality 1 on. */
const LEVEL_POINTS = Object.values(EPointKey).filter((key) => key.startsWith('xsQuality'));

const RICH: LearnedSpell[] = [
  { id: 1, star: 4, lv: 10 },
  { id: 2, star: 2, lv: 6 },
  { id: 3, star: 3, lv: 4 },
  { id: 5, star: 1, lv: 7 },
];

const dataOf = ({ view }: Player) => ({ actList: view.spells });
pillPerks.number = (player) => getXiuWeiDanNum(gxls.getter, { xianShu: dataOf(player) });
pillPerks.effect = (player) => getXiuWeiDanAdd(gxls.getter, { xianShu: dataOf(player) });

function save(player: Player, spell: LearnedSpell): void {
  // A new talent may raise the speed of cultivation, which must not count for the time before.
  creditCultivation(player);
  mixinArrById([spell], player.data.spells);
  player.notify({ xianShu: { actList: [spell] } });
  refreshPower(player);
}

export default system({
  start: ({ rich }) => ({ spells: rich ? structuredClone(RICH) : [] }),
  created(player) {
    if (player.view.rich) count(player, EPointKey.XIAN_SHU_NUM, RICH.length);
  },
  login: (player) => ({ xianShu: dataOf(player) }),

  growthReaders: {
    xianShu: dataOf,
  },

  routes: {
    [XianShuProto.UNLOCK](player, { id }) {
      const row = spellRow(id);
      if (!row) return refuse(EStatusCode.INVALID_PARAM);
      if (player.view.spells.some((spell) => spell.id === id)) return refuse(EStatusCode.ALREADY_RECEIVED);
      if (!row.limit.every(([point, target]) => isReached(player, point, target)))
        return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, row.spend);
      if (refusal) return refusal;
      save(player, { id: row.id, lv: 1, star: 1 });
      count(player, EPointKey.XIAN_SHU_NUM);
    },

    [XianShuProto.LV_UP](player, { id, num = 1 }) {
      let spell = player.view.spells.find((each) => each.id === id);
      const quality = spellRow(id)?.quality;
      if (!spell || !quality || !isCount(num, MOST_LEVELS_AT_ONCE)) return refuse(EStatusCode.INVALID_PARAM);
      for (let step = 0; step < num; step++) {
        if (isPerfect(quality, spell)) return refuse(EStatusCode.CONDITION_NOT_MET);
        const refusal = pay(player, getXianShuLvUpSpends(quality, spell.star, spell.lv));
        if (refusal) return refusal;
        spell = afterLevelUp(quality, spell);
      }
      save(player, spell);
      count(player, LEVEL_POINTS[quality - 1]!, passedLevels(quality, spell));
    },
  },
});
