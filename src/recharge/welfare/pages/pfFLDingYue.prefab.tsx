/*
 * Lays out the subscription page: a header, four entries for what a subscription gives, three
 * numbered steps, and the purchase area at the foot. PfFLDingYue fills the nodes by name, so the
 * numbered names here and the indexes there must stay in step.
 */
import {
  ActivityHeader,
  Backdrop,
  Divider,
  Enter,
  full,
  ink,
  ItemCell,
  Note,
  Panel,
  type PrefabChildren,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { PfFLDingYue } from './pfFLDingYue';

/**
 * The four entries are centred as a row: indexes 0 to 3 give x = -243, -81, 81 and 243. A width of
 * 154 leaves a gap of 8.
 */
const Entry = ({ index, children }: { index: number; children: PrefabChildren }) => (
  <Panel name={`entry${index}`} ground="row" x={162 * (index - 1.5)} top={24} width={154} height={224}>
    <Text name="label" top={8} size={size.small} color={ink.gold} width={142} height={34} />
    {children}
    <Note name="name" bottom={6} size={size.note} width={142} height={56} />
  </Panel>
);

/**
 * The two terms stand at x = -160 and 160, the second with a gold button.
 */
const Term = ({ index }: { index: number }) => (
  <node name={`term${index}`} x={320 * (index - 0.5)} width={280} height={120}>
    <Text name="name" top={0} width={280} height={40} />
    <TextButton name="btnBuy" metal={index ? 'gold' : 'jade'} bottom={0} width={260} />
  </node>
);

/**
 * The terms and the period share the same space at the bottom, so the view shows one or the other.
 * Entry 3 holds a fixed picture of the money tree instead of a row of goods.
 */
export default (
  <node name="pfFLDingYue" {...full}>
    <PfFLDingYue />
    <Backdrop scene="czPalace" />
    <ActivityHeader top={90} tid="PFFLDINGYUE_TITLE" art="czVip2" />
    <Panel name="sheet" bottom={12} width={688} height={640}>
      <Enter />
      {[0, 1, 2].map((index) => (
        <Entry index={index}>
          <GoodsRow y={8} width={110} cell={104} align="center" />
        </Entry>
      ))}
      <Entry index={3}>
        <ItemCell quality={5} y={8} scale={0.93}>
          <node width={64} height={64} y={12}>
            <Sprite frame="sprite/welfare/moneyTree" />
          </node>
        </ItemCell>
      </Entry>
      {[1, 2, 3].map((step) => (
        <Text name={`step${step}`} align="left" size={24} left={32} top={210 + 62 * step} width={440} height={58} />
      ))}
      <node name="headFrame" right={68} top={268} width={112} height={112}>
        <Sprite />
      </node>
      <TextButton small name="btnShop" tid="sameless_46" metal="jade" right={54} top={392} width={140} />
      <Divider bottom={160} />
      <node name="terms" bottom={28} width={640} height={120}>
        <Term index={0} />
        <Term index={1} />
      </node>
      <Title name="period" size={size.large} bottom={60} width={620} height={52} />
    </Panel>
  </node>
);
