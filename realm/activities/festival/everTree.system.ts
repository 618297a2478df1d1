/** The ever tree: a jade whose entries the player chooses, and the paid half of its pass. */
import { YFDZProto } from '@/activities/festival/everTree/everTreeProto';
import { candidatesOf, clashes, composed, SLOTS, yuFuRow } from '@/activities/festival/everTree/yuFuRules';
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { scoreOf } from '@/cards/gear/fuBao/fuBaoRules';
import { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import { newPieceId, stowPiece } from '../../cards/gear/pieces';
import { pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { notifyTemplate, openPart, type Part, templateActivity, templateKinds } from '../template/template';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The attributes and skills chosen for the jade of a round; 0 for an empty slot. */
    yuFu: { round: number; chosen: number[]; isGenerate: boolean };
  }
}

const TREE = ETemplateActivityId.YFDZ;
const { YU_FU } = ETemplateSubActivity;

const unchosen = (round: number) => ({ round, chosen: Array.from({ length: SLOTS }, () => 0), isGenerate: false });
const jadeOf = ({ view }: Player, { turn }: Part) =>
  view.yuFu.round === turn.round ? view.yuFu : unchosen(turn.round);

templateKinds[YU_FU] = {
  record(player, part) {
    const { chosen, isGenerate } = jadeOf(player, part);
    return { yuFu: { isGenerate, attrSkills: chosen.map((id) => ({ id })) } };
  },
};

export default system({
  start: () => ({ yuFu: unchosen(0) }),
  events: { yfdz: templateActivity('yfdz', TREE) },

  routes: {
    [YFDZProto.SELECT_SKILLS](player, { selectSkills = [] }) {
      const part = openPart(player, TREE, { kind: YU_FU });
      if (part instanceof Refusal) return part;
      const { chosen, isGenerate } = jadeOf(player, part);
      if (isGenerate) return refuse(EStatusCode.ALREADY_RECEIVED);
      const after = [...chosen];
      for (const { idx = 0, id = 0 } of selectSkills) {
        if (!candidatesOf(idx).some((entry) => entry.id === id)) return refuse(EStatusCode.INVALID_PARAM);
        after[idx] = id;
      }
      if (after.some((id, slot) => id && clashes(slot, id, after))) return refuse(EStatusCode.INVALID_PARAM);
      player.data.yuFu = { ...unchosen(part.turn.round), chosen: after };
      notifyTemplate(player, TREE, 'yuFu');
    },

    [YFDZProto.CUSTOMIZE_YUFU](player) {
      const part = openPart(player, TREE, { kind: YU_FU });
      if (part instanceof Refusal) return part;
      const { chosen, isGenerate } = jadeOf(player, part);
      const row = yuFuRow();
      const attrSkills = composed(chosen);
      if (isGenerate) return refuse(EStatusCode.ALREADY_RECEIVED);
      if (!row || !attrSkills) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, row.consume);
      if (refusal) return refusal;
      const _id = newPieceId(player, row.jade);
      stowPiece(player, { id: row.jade, _id, attrSkills, score: scoreOf(attrSkills) } as Parameters<
        typeof stowPiece
      >[1]);
      player.data.yuFu = { round: part.turn.round, chosen, isGenerate: true };
      notifyTemplate(player, TREE, 'yuFu');
      return { reward: [{ id: row.jade, num: 1, _id }] };
    },
  },
});
