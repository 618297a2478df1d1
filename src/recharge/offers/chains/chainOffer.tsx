/*
 * Shows the one pack that a chain of offers stands at. `ChainOffer` supplies the layout inside an
 * `OfferSheet`, and `drawChainOffer` fills its nodes by name from the RECHARGE row, the item table
 * and a row of texts. The draw sets its nodes anew on each call, so whatever a screen changes
 * afterwards it must change again after the next draw.
 */
import { EXlsName, getTxt, goodsOf, gxls, sprintf_g } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { Heading, IconButton, ink, type PrefabChildren, Rich, size, Text, TextButton } from '@/ui/kit';
import { Figure, FigureView } from '@/cards/kit';
import { EBagType } from '@/core/constants/bagTypes';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '../../chongZhiMgr';
import { BestGoodView } from '../../kit/bestGood';
import { OfferSheet } from '../../kit/offerSheet';
import { rechargeRow } from '../../rechargeRules';
import { RechargeUtils } from '../../rechargeUtils';

interface Offer {
  /** The RECHARGE row. */
  id: number;
  /**
   * The TXT_DESC row whose name, rule and desc fill the three lines of text.
   */
  txtDesc?: number;
  headline: string;
  /** Starts a battle that shows the pack's card. */
  onPreview?: () => void;
}

/** Draws the pack that a chain stands at. A screen may then change "btnPay", which buys the pack. */
export function drawChainOffer(screen: UIBase, { id, txtDesc, headline, onPreview }: Offer): void {
  const goods = goodsOf(rechargeRow(id)?.reward);
  // The first good decides how the whole pack is presented. With no goods, or no row for the item,
  // the type is undefined and the pack is drawn as one without a card.
  const { type, effectPara } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, goods[0]?.[0]) ?? {};
  const isCard = type === EBagType.CARD;
  // The flattening accepts a bare value as well as nested lists: 1203, [1203] and [[1203]] all
  // give the card 1203. For an item that is no card, `card` is undefined.
  const [card] = isCard ? [effectPara].flat(2).map(Number) : [];
  const text = (field: 'name' | 'rule' | 'desc') => getTxt(EXlsName.TXT_DESC, txtDesc, field);
  part(screen, 'showModel', FigureView).show(card);
  part(screen, 'layoutRewards', GoodsRowView).show(goods);
  part(screen, 'best', BestGoodView).show(goods);
  // For a card the emblem's figure is hidden, as `showModel` shows the card there. The preview
  // button needs both a callback and a first good of type CARD or FRAGMENT.
  fill(screen, {
    'best/emblem/figure': !isCard,
    headline,
    title1: text('name'),
    title2: text('rule'),
    title3: RechargeUtils.localizedPrice(text('desc')),
    btnPreview: { show: !!onPreview && (isCard || type === EBagType.FRAGMENT), click: () => onPreview?.() },
    btnPay: {
      text: RechargeUtils.localizedPrice(sprintf_g('LYACTIVITYXRSC_0', chongZhiMgr.getPrice(id))),
      click: () => chongZhiMgr.chong(id, id),
    },
  });
}

/** The layout that `drawChainOffer` fills. */
export const ChainOffer = ({ children }: { children?: PrefabChildren }) => (
  <>
    <OfferSheet hero={<Figure name="showModel" y={-180} scale={0.8} />}>
      {children}
      <Heading name="title1" top={24} />
      <Text name="title2" top={84} color={ink.gold} width={600} height={40} />
      <GoodsRow name="layoutRewards" top={144} width={620} cell={112} gap={24} align="center" />
      <Rich name="title3" top={280} size={size.small} color={ink.faint} width={600} height={64} />
      <TextButton name="btnPay" bottom={36} width={320} />
    </OfferSheet>
    <IconButton name="btnPreview" icon="ui:icon-crossed-swords" tid="LYACTIVITYXRSC_PREVIEW" x={280} y={230} />
  </>
);
