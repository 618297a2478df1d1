import { getItemIconByID, gxls, EXlsName } from '@/game';
import { fill, part, Skeleton } from '@/ui';
import { Float, full, Glow, ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { themeOf } from '../godCardThemes';
import type { GiftEntry } from './giftEntries';

/** One of the day's gifts, which the player picks by a tap; its icon explains the item. */
export class PfShenKaGiftItem extends UIComponentBase {
  isCheck = false;

  private _theme = 0;

  show(entry: GiftEntry, theme: number | undefined, onPick: () => void): void {
    const { id, num, dec, isWished, pointDec, pointCheck } = entry;
    const isClosed = !!pointDec && !pointCheck;
    if (theme && theme !== this._theme) {
      this._theme = theme;
      const { gift } = themeOf(theme);
      if (gift) part(this, 'flames', Skeleton).path = `spine/activityShenKa/${gift}`;
    }
    fill(this, {
      '.': () => !isClosed && onPick(),
      ground: {
        frame: `items:q_${gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.quality ?? 2}`,
        grey: isClosed,
      },
      icon: { frame: getItemIconByID(id), grey: isClosed, click: () => showItemDetail(id) },
      num: num > 1 ? `×${num}` : '',
      itemName: dec,
      condition: { show: !!pointDec && !(isWished && entry.isCheck), text: pointDec },
    });
    this.pick(entry.isCheck, isWished);
  }

  pick(isCheck: boolean, isWished = false): void {
    this.isCheck = isCheck;
    fill(this, { light: isCheck, picked: isCheck && !isWished, wished: isCheck && isWished });
  }
}

export const GiftItem = (place: Place) => (
  <node name="gift" width={210} height={196} {...place}>
    <PfShenKaGiftItem />
    <node name="light" {...full} active={false}>
      <Glow width={300} y={24} />
      <node name="flames" y={-26} scale={0.62}>
        <Skeleton animation="animation" />
      </node>
    </node>
    <node y={24} width={112} height={112}>
      <Float reach={4} />
      <node name="ground" width={108} height={108}>
        <Sprite />
      </node>
      <node name="icon" width={84} height={84}>
        <Sprite />
      </node>
      <Text name="num" right={4} bottom={0} align="right" size={size.note} bold outline={3} outlineColor={ink.rim} width={100} height={28} />
      <node name="picked" x={38} y={38} width={44} height={44}>
        <Sprite frame="ui:mark-picked" />
      </node>
      <node name="wished" x={38} y={38} width={44} height={44}>
        <Sprite frame="ui:mark-done" />
      </node>
    </node>
    <Text name="itemName" y={-56} size={size.small} lineHeight={26} bold outline={3} outlineColor={ink.rim} width={216} height={54} />
    <Text name="condition" y={-108} size={size.note} lineHeight={24} color={ink.faint} outline={3} outlineColor={ink.rim} width={216} height={50} />
  </node>
); // prettier-ignore
