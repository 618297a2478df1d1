// The groups in which players and stand-ins fight, and the places that they hold.
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { EXlsName } from '@/config/xlsName';
import { formationOfGroup, guardSkillOf } from '@/sect/war/building/garrisonRules';
import { jmWarParserMapKey } from '@/sect/war/warRules';
import type { WarFormation } from '@/sect/war/warTypes';
import { cardAt, formationOf, powerOf } from '../../cards/formation.system';
import type { Player } from '../../server/player';
import { nameOf } from '../../player/brief';
import { bandOf } from './bands';
import type { Place, War } from './warRecords';

export type Guard = Place['guards'][number];

/** The cards of a group. A stand-in always fights with its main formation. */
export function teamOfGroup(player: Player, group: number): readonly FormationEntry[] {
  const type = formationOfGroup(group);
  if (player.standIn) return formationOf(player);
  return type ? formationOf(player, type) : [];
}

/** The places that the player's groups hold. */
export const stationsOf = ({ uid }: Player, war: Readonly<War>): Map<number, string> =>
  new Map(
    Object.entries(war.places).flatMap(([key, { guards }]) =>
      guards.filter((guard) => guard.uid === uid).map(({ group }): [number, string] => [group, key]),
    ),
  );

export function canFight(player: Player, team: readonly FormationEntry[]): boolean {
  const { health } = bandOf(player);
  return team.some((entry) => (health[entry.uniqueId] ?? 1) > 0 && !!cardAt(player, entry));
}

/** A group as the client shows it. */
export function viewOfGroup(player: Player, group: number, id = ''): WarFormation {
  const team = teamOfGroup(player, group);
  const { health } = bandOf(player);
  const cards = team.flatMap((entry) => {
    const card = cardAt(player, entry);
    const hpPer = health[entry.uniqueId] ?? 1;
    if (!card) return [];
    const { id: cardId, lv, star } = card;
    const { uniqueId, position } = entry;
    return { id: cardId, lv, star, uniqueId, position, hpPer, curHp: 100 * hpPer, maxHp: 100 };
  });
  return { group, id, cards, ce: powerOf(player, team), uid: player.uid, name: nameOf(player) };
}

/** What each of so many groups gains at a place, in hundredths of a percent. */
export function bonusAt(key: string, groups: number): AttributeMap {
  const { buff } = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, jmWarParserMapKey(key)[0]) ?? {};
  const skill = gxls.getter.getByIdAndName(EXlsName.TRICKS_SKILLS, guardSkillOf(buff, groups));
  return Object.fromEntries(
    (skill?.extTarget ?? []).flatMap(([id, value]) => {
      const name = gxls.getter.getAttrNameById(id);
      return name ? [[name, value]] : [];
    }),
  );
}
