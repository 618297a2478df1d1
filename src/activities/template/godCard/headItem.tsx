import { fill, part, productStars } from '@/ui';
import { Glow, ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { smCardPublicAsset } from '@/cards/art/smCardPublicAsset';
import { type CardLike, cardNameOf, cardRowOf } from '@/cards/cardValues';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { themeOf } from './godCardThemes';

/** A card's round portrait with its camp, name and stars, or an empty slot. */
export class PfShenKaHeadItem extends UIComponentBase {
  init(card?: CardLike): void {
    const row = cardRowOf(card?.id);
    fill(this, {
      empty: !row,
      head: { show: !!row, frame: row ? `userIcon:${row.cardHeadCircle}` : null },
      camp: { show: !!row, frame: row ? smCardPublicAsset.getCampIcon(row.cardCamp) : null },
      cardName: cardNameOf(card?.id),
    });
    productStars(part(this, 'stars'), row ? (card?.star ?? 0) : 0);
  }

  uiChange({ theme }: { theme: number | undefined }): void {
    fill(this, { glow: { color: themeOf(theme).light } });
  }
}

export const HeadItem = ({ onPaper = false, ...place }: Place & { onPaper?: boolean }) => (
  <node name="pfShenKaHeadItem" width={180} height={210} {...place}>
    <PfShenKaHeadItem />
    <Glow y={20} width={230} />
    <node y={20} width={136} height={136}>
      <Sprite frame="ui:round" />
    </node>
    <node name="empty" y={20} width={70} height={70} opacity={170}>
      <Sprite frame="ui:icon-uncertainty" />
    </node>
    <node name="head" y={20} width={120} height={120}>
      <Sprite />
    </node>
    <node y={20} width={142} height={142}>
      <Sprite frame="ui:ring-gold" />
    </node>
    <node name="camp" x={-52} y={66} width={40} height={40}>
      <Sprite />
    </node>
    <Text name="cardName" y={-66} size={size.body} bold color={onPaper ? ink.dark : ink.text} width={200} height={36} />
    <node name="stars" y={-96} scale={0.8} />
  </node>
);
