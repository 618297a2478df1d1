import {
  Bar,
  Enter,
  ETileListView,
  full,
  Glow,
  ink,
  List,
  Motes,
  type Place,
  ref,
  size,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { PfXBZhenBaoLou } from './pfXBZhenBaoLou';

const HERO = 330;

interface ShelfProps extends Place {
  width: number;
  height: number;
  /** The side of the picture. */
  picture: number;
}

const Treasure = ({ width, height, picture, ...place }: ShelfProps) => (
  <node name="treasure" width={width} height={height} {...place}>
    <node name="ground" {...full}>
      <Sprite />
    </node>
    <Glow y={-2} width={picture * 1.7} color="#ffe2a8" opacity={90} />
    <node name="picture" y={-4} width={picture} height={picture}>
      <Sprite />
    </node>
    <node name="plaque" top={8} width={Math.min(width - 24, 340)} height={46}>
      <Sprite />
    </node>
    <Title name="title" top={10} size={size.body} width={Math.min(width - 70, 290)} height={40} />
    <node name="cost" left={18} bottom={12} width={46} height={46}>
      <Sprite />
    </node>
    <Bar name="bar" look="gold" text="" left={70} bottom={22} width={width - 94} />
    <node name="lock" y={10} width={60} height={60}>
      <Sprite frame="ui:sign-lock" />
    </node>
    <Text
      name="lockTxt"
      y={-48}
      size={size.small}
      color={ink.gold}
      width={width - 30}
      height={32}
      outline={2}
      outlineColor={ink.rim}
    />
  </node>
);

export default (
  <node name="pfXBZhenBaoLou" {...full}>
    <PfXBZhenBaoLou featured={ref('featured')} list={ref('list', ETileListView)} />
    <Motes color="#ffe0a0" top={80} reach={330} />
    <node top={10} width={660} height={HERO}>
      <Enter from="pop" />
      <Treasure name="featured" width={660} height={HERO} picture={196} />
    </node>
    <List top={HERO + 24} bottom={8} width={676} layout={{ column: 2, gap_x: 12, gap_y: 12, padding_begin: 4 }}>
      <Treasure width={324} height={250} picture={120} />
    </List>
  </node>
);
