import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { CampEffectRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';

/** The fields of a card that count towards its team's effects. */
export interface TeamMember {
  camp?: number;
  quality?: number;
}

export interface CampEffect {
  type: number;
  id: number;
  skillBuff: number;
  cardCount: number;
}

/** Rows of this type count every camp. */
const ANY_CAMP = 8;

/** Computes the effects that a team gets for the camps and qualities of its cards. */
export class CampEffects extends TableAccessor {
  /** The best match of each type; of equal ones the first. */
  getMatchCampEffects(team: readonly TeamMember[]): CampEffect[] {
    const camps = this.getCardKeyCount(team, 'camp');
    const qualities = this.getCardKeyCount(team, 'quality');
    const best = new Map<number, CampEffect>();
    for (const row of this.getCampEffectConfig()) {
      if (!(row.quality ? this.checkQualityEffect(row, qualities) : this.checkCampEffect(row, camps))) continue;
      const { id, type = 0, skillBuff, cardCount } = row;
      if (cardCount > (best.get(type)?.cardCount ?? 0)) best.set(type, { type, id, skillBuff, cardCount });
    }
    return [...best.values()];
  }

  /** Their skills. */
  getCampEffects(team: readonly TeamMember[]): number[] {
    return this.getMatchCampEffects(team).map(({ skillBuff }) => skillBuff);
  }

  getCampEffectIds(team: readonly TeamMember[]): number[] {
    return this.getMatchCampEffects(team).map(({ id }) => id);
  }

  getCampEffectConfig(): CampEffectRow[] {
    return Object.values(this.xlsMethod.getConfigByName(EXlsName.CARD_ARRAY) ?? {});
  }

  getCardKeyCount(team: readonly TeamMember[], key: keyof TeamMember): Map<number, number> {
    const counts = new Map<number, number>();
    for (const { [key]: value } of team) if (value) counts.set(value, (counts.get(value) ?? 0) + 1);
    return counts;
  }

  checkCampEffect({ type, campCount, cardCount }: CampEffectRow, camps: ReadonlyMap<number, number>): boolean {
    const full = [...camps].filter(([camp, count]) => (type === ANY_CAMP || type === camp) && count >= cardCount);
    return full.length >= campCount;
  }

  checkQualityEffect({ quality = [], cardCount }: CampEffectRow, qualities: ReadonlyMap<number, number>): boolean {
    return quality.reduce((sum, each) => sum + (qualities.get(each) ?? 0), 0) >= cardCount;
  }
}

registerAccessor('CampEffects', CampEffects);

declare module '@/config/accessor' {
  interface Accessors extends CampEffects {}
}
