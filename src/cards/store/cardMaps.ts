import { gxls } from '@/config/gxls';
import { EMap } from '@/core/data/eMap';
import { EFormationAssistType } from '../cardTypes';
import type { SMCard } from './smCard';

type Types = EFormationAssistType | readonly EFormationAssistType[];

const { SELF, ROBOT, TRYOUT } = EFormationAssistType;

/** All cards by whose they are and by unique id, and the ways to find them. */
export abstract class CardMaps {
  readonly cardMaps: Readonly<Record<EFormationAssistType, EMap<SMCard>>> = {
    [SELF]: new EMap(),
    [ROBOT]: new EMap(),
    [TRYOUT]: new EMap(),
  };
  private _maxSize = 0;

  /** Initial room for own cards: the configured one, unless another is set. */
  get maxSize(): number {
    if (this._maxSize <= 0) this._maxSize = gxls.getter.getGlobalParamById('cardInitial') ?? 100;
    return this._maxSize;
  }
  set maxSize(value: number) {
    this._maxSize = value;
  }

  getCardMap(type: EFormationAssistType = SELF): EMap<SMCard> {
    return this.cardMaps[type] ?? new EMap();
  }

  getCardMaps(types: Types = SELF): EMap<SMCard>[] {
    return [types].flat().flatMap((type) => this.cardMaps[type] ?? []);
  }

  getCardByUid(uniqueId: string | number, type?: EFormationAssistType): SMCard | undefined {
    return this.getCardMap(type).get(String(uniqueId));
  }

  getCardByUidAllType(uniqueId: string | number): SMCard | undefined {
    return (
      this.getCardByUid(uniqueId, SELF) ?? this.getCardByUid(uniqueId, ROBOT) ?? this.getCardByUid(uniqueId, TRYOUT)
    );
  }

  getCardByID(type: EFormationAssistType | undefined, id: number): SMCard | undefined {
    return this.getCardMap(type).find((card) => card.id === id);
  }

  getCardListByID(type: EFormationAssistType | undefined, id: number): SMCard[] {
    return this.getCardMap(type).filter((card) => card.id === id);
  }

  getCardCount(type?: EFormationAssistType): number {
    return this.getCardMap(type).count;
  }

  /** The unique ids of the cards of a camp, or of all, that pass the filter. */
  getCardUids(types?: Types, camp?: number, filter?: (card: SMCard, uniqueId: string) => boolean): string[] {
    const ids: string[] = [];
    for (const map of this.getCardMaps(types)) {
      map.forEach((card, id) => {
        if ((!camp || card.camp === camp) && (!filter || filter(card, id))) ids.push(id);
      });
    }
    return ids;
  }
}
