import { FrameAnimation } from '@/engine/draw/frameAnimation';
import { Sprite } from '@/engine/draw/sprite';
import type { PrefabChildren } from '@/engine/prefab/element';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { CompCountDown } from '@/ui/controls/labels/compCountDown';
import { ink, outlined, size } from '../ink';
import { full, type Place } from '../place';
import { Text, Title } from '../text/text';

interface CardCellProps extends Place {
  /** Initial content, shown until code fills the cell. */
  hero?: string;
  quality?: number;
  camp?: string;
  lv?: string;
  title?: string;
  stars?: number;
  children?: PrefabChildren;
}

const star = (name: string, side: number, x: number, tier: number) => (
  <node name={name} width={side} height={side} x={x}>
    <Sprite frame={`ui:star-${tier}`} />
  </node>
);

/** A card in full: figure, camp, career, level, name and five places for stars. `setInfoBigCard` fills it by these names. */
export const BigCard = ({
  hero,
  quality = 1,
  camp,
  lv = '',
  title = '',
  stars = 0,
  children,
  ...place
}: CardCellProps) => (
  <node name="pfCard" width={200} height={280} {...place}>
    <node name="sBg" {...full}>
      <Sprite frame={`halfCards:bg_${quality}`} />
    </node>
    <node name="sHero" width={192} height={230} y={18}>
      <Sprite frame={hero ? `halfCards:${hero}` : null} />
    </node>
    <node name="effect" y={18} scale={1.8} active={false}>
      <Skeleton />
    </node>
    <node name="sFrame" {...full}>
      <Sprite frame={`ui:card-frame-${quality}`} />
    </node>
    <node name="sCamp" left={9} top={9} width={44} height={44}>
      <Sprite frame={camp ? `ui:camp-${camp}` : null} />
    </node>
    <node name="sCareer" left={13} top={57} width={36} height={36}>
      <Sprite />
    </node>
    <node right={7} top={42} width={38} height={38}>
      <Sprite frame="ui:round" />
    </node>
    <node name="sTag" right={12} top={47} width={28} height={28}>
      <Sprite />
    </node>
    <Text name="tLv" text={lv} right={14} top={8} align="right" bold size={size.body} {...outlined} />
    <Title name="tName" text={title} y={-82} width={184} height={42} size={size.heading} color={ink.text} />
    <node name="starParentNode" y={-117}>
      {[0, 1, 2, 3, 4].map((index) => star(`star${index}`, 30, (index - 2) * 31, index < stars ? 1 : 0))}
    </node>
    <node name="sInWork" left={0} bottom={76} width={34} height={34} active={false}>
      <Sprite frame="ui:mark-team" />
    </node>
    <node name="nInWork" active={false} />
    <node name="lbCDBg" y={-44} width={150} height={30} active={false}>
      <Sprite frame="ui:money" />
    </node>
    <Text name="lbCD" y={-44} size={size.note} active={false}>
      <CompCountDown />
    </Text>
    {children}
  </node>
);

/** A card's head with camp, level and stars, as large as an item. `setInfoLittleCard` fills it by these names. */
export const LittleCard = ({
  hero,
  quality = 1,
  camp,
  lv = '',
  stars = 0,
  children,
  ...place
}: Omit<CardCellProps, 'title'>) => (
  <node name="pfLittleCard" width={112} height={112} {...place}>
    <node name="sBg" {...full}>
      <Sprite frame={`littleCards:bg_${quality}`} />
    </node>
    <node name="sHero" width={98} height={98} y={4}>
      <Sprite frame={hero ? `littleCards:${hero}` : null} />
    </node>
    <node name="effect" active={false}>
      <Skeleton />
    </node>
    <node name="sTag" width={132} height={132} active={false}>
      <Sprite />
      <FrameAnimation />
    </node>
    <node name="sCamp" left={4} top={4} width={32} height={32}>
      <Sprite frame={camp ? `ui:camp-${camp}` : null} />
    </node>
    <Text name="tSpend" text={lv} x={50} y={40} align="right" size={size.note} bold {...outlined} />
    <node name="starParentNode" y={-39}>
      {Array.from({ length: stars }, (_, index) => star(`star${index}`, 20, (index - (stars - 1) / 2) * 17, 1))}
    </node>
    <node name="sWork" left={0} bottom={22} width={30} height={30} active={false}>
      <Sprite frame="littleCards:lb94a" />
    </node>
    {children}
  </node>
);
