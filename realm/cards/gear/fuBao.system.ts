/** Recasting and quenching worn jades. */
import { SMCARD_PROTO } from '@/cards/cardProto';
import { JADE_SLOTS } from '@/cards/gear/equipment/slotRules';
import {
  firstEntries,
  isLucky,
  isSkill,
  jadeRowOf,
  LUCKY_PICKS,
  MAX_QUENCH,
  recastCost,
  rollAttr,
  rollEntries,
  scoreOf,
  skillsOfGroup,
  withRaisedSkill,
} from '@/cards/gear/fuBao/fuBaoRules';
import type { RolledEntry } from '@/cards/gear/gearTypes';
import { areLocks } from '@/cards/gear/locks';
import { EBagType } from '@/core/constants/bagTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { firstStates, pay } from '../../server/goods';
import { refuse, system } from '../../server/system';
import { findWorn } from './worn';

const { INVALID_PARAM } = EStatusCode;

/**
 * Keeps the score in step with the entries; use it wherever `attrSkills` is replaced.
 */
const withScore = (attrSkills: RolledEntry[]) => ({ attrSkills, score: scoreOf(attrSkills) });

firstStates[EBagType.JADE] = (id) => withScore(firstEntries(id));

export default system({
  routes: {
    /** With `skills` it is the lucky recast, which is free and uses up the count. */
    [SMCARD_PROTO.EQUIPMENT_RECASTJADE](player, { locks = [], skills = [], ...request }) {
      const worn = findWorn(player, request, JADE_SLOTS);
      const row = jadeRowOf(worn?.piece.id);
      if (!worn || !row || row.recastShow) return refuse(INVALID_PARAM);
      const { piece } = worn;
      const { attrSkills = [], recastNum = 0 } = piece;
      // At least one entry must stay free to change: three entries allow two locks. A jade without
      // a price for locks allows none.
      const mostLocks = row.lockRecastSpend ? attrSkills.length - 1 : 0;
      if (!areLocks(locks, attrSkills.length) || locks.length > mostLocks) return refuse(INVALID_PARAM);

      if (!skills.length) {
        // The result waits in `nextAttrSkills`, and the jade keeps its present entries until the
        // player saves.
        const nextAttrSkills = rollEntries(piece, locks);
        return (
          pay(player, recastCost(row, locks.length)) ??
          worn.save({ ...piece, nextAttrSkills, recastNum: recastNum + 1 })
        );
      }
      // Filtering the group drops foreign skills and counts a repeated one once. The check of both
      // lengths then leaves only a full set of different skills from this group.
      const picks = skillsOfGroup(row.luckyRecast).filter((skill) => skills.includes(skill));
      if (picks.length !== LUCKY_PICKS || skills.length !== LUCKY_PICKS) return refuse(INVALID_PARAM);
      if (!isLucky(piece, locks)) return refuse(EStatusCode.CONDITION_NOT_MET);
      const nextAttrSkills = rollEntries(piece, locks, { picks });
      // Takes off the price of one lucky recast instead of clearing the count: 23 recasts with a
      // `luckyTime` of 20 leave 3.
      return worn.save({ ...piece, nextAttrSkills, recastNum: recastNum - (row.luckyTime ?? 0) });
    },

    [SMCARD_PROTO.EQUIPMENT_SAVEJADEATTRSKILLS](player, request) {
      const worn = findWorn(player, request, JADE_SLOTS);
      if (!worn?.piece.nextAttrSkills?.length) return refuse(INVALID_PARAM);
      // The score is computed anew for the entries taken over. Emptying the pending list makes a
      // second save fail the check above.
      worn.save({ ...worn.piece, ...withScore(worn.piece.nextAttrSkills), nextAttrSkills: [] });
    },

    /** An unsaved result of a recast is quenched too, so that saving it later loses nothing. */
    [SMCARD_PROTO.EQUIPMENT_QUENCHINGJADE](player, request) {
      const worn = findWorn(player, request, JADE_SLOTS);
      const row = jadeRowOf(worn?.piece.id);
      if (!worn || !row || row.quenchingShow) return refuse(INVALID_PARAM);
      const { id, attrSkills = [], nextAttrSkills = [], quenchingNum = 0 } = worn.piece;
      if (!row.quenchingSpend?.length || quenchingNum >= MAX_QUENCH) return refuse(EStatusCode.GEAR_AT_TOP);
      // Only the first quench adds an attribute. It is rolled once, with the entries of both lists
      // passed in, and the same roll goes into both the worn and the pending entries.
      const added = quenchingNum ? [] : [rollAttr(row, 0, [...attrSkills, ...nextAttrSkills])];
      // Keeps the order of a jade's entries: attributes first, then the added one, then the skills
      // with one of them raised.
      const quenched = (entries: RolledEntry[]) => [
        ...entries.filter((entry) => !isSkill(entry)),
        ...added,
        ...withRaisedSkill(entries, quenchingNum).filter(isSkill),
      ];
      // Each quench moves the jade to the next item id, so the next one reads its cost from
      // another row.
      return (
        pay(player, row.quenchingSpend) ??
        worn.save({
          ...worn.piece,
          ...withScore(quenched(attrSkills)),
          id: id + 1,
          quenchingNum: quenchingNum + 1,
          nextAttrSkills: nextAttrSkills.length ? quenched(nextAttrSkills) : [],
        })
      );
    },
  },
});
