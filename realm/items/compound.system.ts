/** Compounding equipment and fusing jades. Both are immediate. */
import { firstEntries, isSkill, jadeRowOf, rollEntries, scoreOf } from '@/cards/gear/fuBao/fuBaoRules';
import type { EquipmentEntry, RolledEntry } from '@/cards/gear/gearTypes';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { QUALITY } from '@/core/constants/quality';
import { EStatusCode } from '@/core/constants/statusCode';
import { checkChance } from '@/core/math/random';
import '@/items/crafting/makeAccessor';
import { asGoods, inheritedSkills, jadeChance, jadeCosts, MAX_JADES } from '@/items/crafting/makeRules';
import { MakeProto, EMakeLink } from '@/items/crafting/makeTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { bagIndexOf, newPieceId, type Piece, stowPiece, takePiece } from '../cards/gear/pieces';
import { isLinkOpen } from '../server/links';
import { give, isCount, pay } from '../server/goods';
import type { Player } from '../server/player';
import { count } from '../server/points';
import { refuse, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    jadePoints: number;
  }
}

type Jade = Piece & EquipmentEntry;

const { INVALID_PARAM, NOT_OPEN, NOT_ENOUGH_ITEM } = EStatusCode;

function addJadePoints(player: Player, points: number): void {
  player.data.jadePoints += points;
  player.notify({ make: { jade: { jiFen: player.data.jadePoints } } });
}

/** A new jade whose first skills are the inherited ones. Its other entries are rolled. */
function fusedJade(player: Player, id: number, inherited: readonly RolledEntry[]): Jade {
  const entries = firstEntries(id);
  const firstSkill = entries.filter((entry) => !isSkill(entry)).length;
  entries.splice(firstSkill, inherited.length, ...inherited);
  const attrSkills = rollEntries(
    { id, attrSkills: entries },
    inherited.map((_, index) => firstSkill + index),
  );
  return { id, _id: newPieceId(player, id), attrSkills, score: scoreOf(attrSkills) };
}

/** Puts a jade into the bag and returns it as a reply lists it. */
function stow(player: Player, jade: Jade) {
  const { id, num, _id } = stowPiece(player, jade);
  return [{ id, num, _id }];
}

export default system({
  start: ({ rich }) => ({ jadePoints: rich ? 80 : 0 }),
  login: ({ view }) => ({ make: { jade: { jiFen: view.jadePoints } } }),

  routes: {
    /** With a `type` it compounds everything of that slot, by the cascade that the client has shown. */
    [MakeProto.MAKEEQUIPMENT](player, { type, id = 0, num = 0 }) {
      if (!isLinkOpen(player, EMakeLink.REFINING)) return refuse(NOT_OPEN);
      if (!type && !isCount(num, 1e6)) return refuse(INVALID_PARAM);
      const { bag, userInfo } = player.view;
      const {
        makeNum,
        reward = [],
        spend = [],
        equipSpend = [],
      } = type
        ? gxls.getter.getEquipMakeRewardByType(type, bag.equipment?.filter((item) => !!item) ?? [], userInfo)
        : gxls.getter.getEquipMakeReward(0, id, num);
      if (!makeNum) return refuse(type ? NOT_ENOUGH_ITEM : INVALID_PARAM);
      const refusal = pay(player, asGoods([...spend, ...equipSpend]));
      if (refusal) return refusal;

      count(player, EPointKey.LIAN_QI, makeNum);
      for (const piece of reward) {
        // When the coins run out, the cascade lists unused inputs as both spent and received.
        const gained = piece.num - (equipSpend.find((input) => input.id === piece.id)?.num ?? 0);
        const { quality } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, piece.id)!;
        if (quality === QUALITY.GOLD && gained > 0) count(player, EPointKey.LIAN_QI_ORANGE, gained);
      }
      return { reward: give(player, asGoods(reward)).items };
    },

    /** A failure returns the first jade. Each jade earns its quality in points, whatever the outcome. */
    [MakeProto.MAKEJADE](player, { id, _ids = [], lockId }) {
      const row = gxls.getter.getByIdAndName(EXlsName.JADE_MAKE, id);
      if (!isLinkOpen(player, EMakeLink.JADE)) return refuse(NOT_OPEN);
      if (!row || !jadeChance(row, _ids.length)) return refuse(INVALID_PARAM);
      if (lockId && !(row.lockSpend && _ids.length === MAX_JADES && _ids.includes(lockId)))
        return refuse(INVALID_PARAM);

      const jades: Jade[] = [];
      for (const _id of _ids) {
        const jade = takePiece<Jade>(player, EBagType.JADE, bagIndexOf(player, EBagType.JADE, _id));
        if (jade?.id !== row.needJade) return refuse(NOT_ENOUGH_ITEM);
        jades.push(jade);
      }
      const refusal = pay(player, jadeCosts(row, jades.length, !!lockId));
      if (refusal) return refusal;

      addJadePoints(player, jades.length * (jadeRowOf(row.needJade)?.quality ?? 1));
      if (!checkChance(jadeChance(row, jades.length) / 100)) return { returnRes: stow(player, jades[0]) };
      const inherited = inheritedSkills(jades.find(({ _id }) => _id === lockId)?.attrSkills);
      return { reward: stow(player, fusedJade(player, row.finalJade, inherited)) };
    },

    [MakeProto.EXCHANGEJADEJIFEN](player) {
      const need = gxls.getter.getGlobalParamById('makeJadeJiFen');
      if (!need || player.view.jadePoints < need) return refuse(EStatusCode.CONDITION_NOT_MET);
      addJadePoints(player, -need);
      return { reward: give(player, gxls.getter.getGlobalParamById('makeJadeItem') ?? []).items };
    },
  },
});
