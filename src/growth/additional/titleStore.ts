import { EMgr, eventDispatcher, gd, gmgr } from '@/game';
import { CardAttr_Dirty } from '@/cards/store/cardParts';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { mixinArrById } from '@/core/data/lists';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { AdditionalEvent, type TitleRecord } from './additionalTypes';
import { checkChengHao } from './lookRules';
import { joinedIds, storedIds } from './newMarks';

/** The title records that this device has seen. */
const SEEN = 'smCardTitles';
/** The ids that the pop-up has yet to show. */
export const UNSHOWN_TITLES = 'smCardChengHaos';

const noTitle = (): TitleRecord => ({ id: 0, endTs: 0, isWear: false });
const refreshDot = () => redPointMgr.refresh('pfMainUIRoot_pfSettingUser_pfChengHao');
const updateCards = () => gmgr.get(EMgr.CARD).updateCardAttr(CardAttr_Dirty.TITLE_DIRTY);

/** The player's titles, on behalf of `additionalMgr`: which is worn, which count, and which are still to be shown. */
export class TitleStore {
  all: TitleRecord[] = [];
  worn = noTitle();
  active: TitleRecord[] = [];

  login(titles: TitleRecord[]): void {
    this.all = titles;
    this.worn = { ...(titles.findLast(({ isWear }) => isWear) ?? noTitle()) };
    this.active = titles.filter(checkChengHao);
    this.forgetLost();
    const seen = gd.user.get<TitleRecord[]>(SEEN, []);
    const ids = this.active
      .filter(({ id, endTs }) => !seen.some((old) => old.id === id && old.endTs === endTs))
      .map(({ id }) => id);
    if (!ids.length) return;
    gd.user.set(SEEN, titles);
    this.saveUnshown(joinedIds(UNSHOWN_TITLES, ids));
    this.markRed(joinedIds(LOCALSTORAGE_KEYS.TITLERED, ids));
  }

  push(titles: readonly TitleRecord[]): void {
    const valid = titles.filter(checkChengHao);
    // A title that is only put on or taken off is none that the player has received.
    const received = valid.filter(({ id, endTs }) => !this.active.some((old) => old.id === id && old.endTs === endTs));
    mixinArrById(titles, this.all);
    this.worn = { ...(valid.find(({ isWear }) => isWear) ?? this.worn) };
    const ended = titles.filter((title) => !checkChengHao(title)).map(({ id }) => id);
    mixinArrById(received, this.active, ({ id }) => ended.includes(id));
    if (ended.includes(this.worn.id)) this.takeOff();
    if (ended.length) {
      this.forgetLost();
      refreshDot();
    }
    // A renewal moves the end of the worn title, whose badge would otherwise vanish at the old time.
    this.worn.endTs = received.find(({ id }) => id === this.worn.id)?.endTs ?? this.worn.endTs;
    if (received.length) {
      const ids = received.map(({ id }) => id);
      this.saveUnshown(joinedIds(UNSHOWN_TITLES, ids));
      this.offerUnshown();
    }
    gd.user.set(SEEN, this.all);
    updateCards();
  }

  dropExpired(): void {
    if (this.active.every(checkChengHao)) return;
    this.active = this.active.filter(checkChengHao);
    if (this.worn.id && !checkChengHao(this.worn)) this.takeOff();
    refreshDot();
    updateCards();
  }

  /** A title may be lost before its pop-up has opened, as when somebody else takes a seat during the battle for it. */
  private forgetLost(): void {
    this.saveUnshown(storedIds(UNSHOWN_TITLES).filter((id) => this.active.some((title) => title.id === id)));
  }

  private takeOff(): void {
    this.worn = noTitle();
    eventDispatcher.dispatchEvent(AdditionalEvent.CHANGE_TITLE, {});
  }

  offerUnshown(): void {
    const ids = storedIds(UNSHOWN_TITLES);
    if (!ids.length) return;
    sequenceLayerMgr.add({
      layerName: 'lyReceiveChengHao',
      popType: SequenceLayerType.Normal,
      priority: SequenceLayerPriority.DIALOG,
      // The pop-up reads the list itself, since titles may arrive or be lost while it waits.
      parm: [],
      isValid: () => storedIds(UNSHOWN_TITLES).length > 0,
    });
    this.markRed(joinedIds(LOCALSTORAGE_KEYS.TITLERED, ids));
  }

  saveUnshown(ids: readonly number[]): void {
    gd.user.set(UNSHOWN_TITLES, ids);
  }

  markRed(ids: readonly number[]): void {
    gd.user.set(LOCALSTORAGE_KEYS.TITLERED, ids);
    refreshDot();
  }
}
