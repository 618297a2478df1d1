/*
 * Brings both players' data into one shape for the screen before a match, and turns the own teams
 * back into a formation. `ownSide` splits the stored entries into teams and places, and
 * `entriesOf` reverses this: a card's position is the team's index times `FormationLength` plus
 * its open slot. Cards without a unique id are left out there, so a rival's teams yield no
 * entries.
 */
import { EMgr, gmgr } from '@/game';
import { EFormationAssistType } from '@/cards/cardTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { type FormationEntry, FormationLength } from '@/cards/formation/formationTypes';
import { teamOf } from '@/cards/formation/teamOf';
import { cardStorage } from '@/cards/store/cardStorage';
import type { HeadInfo } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { serverNameOf } from '@/ranks/rankTexts';
import type { XldcRival } from '../xldcProto';
import { FORMATION, openSlots, TEAMS } from '../xldcRules';

export interface ReadyCard {
  /** The unique id, of the own cards only. */
  uid?: string;
  id: number;
  star: number;
  lv: number;
}

export interface ReadyTeam {
  /** By place among the open slots. */
  cards: (ReadyCard | undefined)[];
  ce: number;
}

export interface ReadySide {
  player: HeadInfo & { name: string; lv: number; sName: string };
  teams: ReadyTeam[];
}

/**
 * Stands in for a missing icon and a missing frame alike, on both sides.
 */
const DEFAULT_HEAD = 1001;
/**
 * Builds `TEAMS` teams whatever the data holds, so callers can index them without a check.
 */
const teams = (teamAt: (team: number) => ReadyTeam) => Array.from({ length: TEAMS }, (_, team) => teamAt(team));

/**
 * A team that was not sent becomes one with power 0 and no cards. Unlike the own teams, these
 * lists are not padded to the number of open slots.
 */
export function rivalSide({ userInfo = {}, teams: theirs = [] }: XldcRival): ReadySide {
  const { uid, name = '', lv = 0, sid, icon = DEFAULT_HEAD, headIconFrame } = userInfo;
  return {
    player: { uid, name, lv, sName: serverNameOf(sid), icon, headIconFrame: headIconFrame ?? { id: DEFAULT_HEAD } },
    teams: teams((team) => ({
      ce: theirs[team]?.ce ?? 0,
      cards: (theirs[team]?.formations ?? []).map(({ id = 0, star = 1, lv: level = 1 }) => ({ id, star, lv: level })),
    })),
  };
}

export function ownSide(): ReadySide {
  const { uid, name = '', lv = 1, icon = DEFAULT_HEAD, headIconFrame } = userMgr.getUserData() ?? {};
  const entries = formationMgr.get(FORMATION);
  return {
    player: {
      uid,
      name,
      lv,
      icon,
      sName: serverNameOf(gmgr.get(EMgr.ACCOUNT).servId),
      headIconFrame: headIconFrame ?? { id: DEFAULT_HEAD },
    },
    teams: teams((team) => {
      // Filled with undefined, so that empty places keep their index.
      const cards: ReadyTeam['cards'] = openSlots().map(() => undefined);
      for (const { position, uniqueId, type } of teamOf(entries, team)) {
        const card = cardStorage.getCardByUid(uniqueId, type);
        // Turns a slot into its place among the open ones: if slots 0, 2 and 3 were open, position
        // 2 would become place 1. An entry whose slot is not open, or whose card is not in the
        // storage, is skipped.
        const place = openSlots().indexOf(position);
        if (card && place >= 0) cards[place] = { uid: uniqueId, id: card.id, star: card.star, lv: card.lv };
      }
      return { cards, ce: formationMgr.ce(FORMATION, team) };
    }),
  };
}

/** The formation that these teams make. */
export const entriesOf = (own: readonly ReadyTeam[]): FormationEntry[] =>
  own.flatMap(({ cards }, team) =>
    cards.flatMap((card, place) =>
      card?.uid
        ? {
            uniqueId: card.uid,
            position: team * FormationLength + openSlots()[place]!,
            id: card.id,
            type: EFormationAssistType.SELF,
          }
        : [],
    ),
  );
