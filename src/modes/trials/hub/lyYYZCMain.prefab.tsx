/*
 * Lays out a two-column list of modes, each drawn as floating art in front of a moon, with a
 * title, a line of text and its rewards. LyYYZCMain receives the list by reference.
 */
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  ETileListView,
  Float,
  full,
  Glow,
  List,
  Motes,
  ref,
  size,
  Sprite,
  Text,
  Title,
  TitleBar,
} from '@/ui/kit';
import { LyYYZCMain } from './lyYYZCMain';

/**
 * Two cells of 336 take 672 of the list's 688, so a wider cell would soon break the columns. An
 * empty list shows the text sameless_48 instead.
 */
export default (
  <node name="lyYYZCMain" {...full}>
    <LyYYZCMain list={ref('list', ETileListView)} />
    <Backdrop scene="crossServer" />
    <Motes y={260} color="#d8e4ff" />
    <List height={780} bottom={16} width={688} safe empty="sameless_48" layout={{ column: 2, padding_begin: 8 }}>
      <node name="moonlight" width={336} height={372}>
        <Glow y={80} width={330} color="#d8e4ff" />
        <node name="moon" y={80} width={196} height={240}>
          <Sprite frame="sprite/trials/waterMoon" />
        </node>
        <node name="art" y={102} width={132} height={132}>
          <Sprite />
          <Float reach={3} />
        </node>
        <Title name="mode" y={-48} size={size.large} width={320} height={40} />
        <Text name="lb" y={-92} size={size.note} width={320} height={50} />
        <GoodsRow name="rewards" y={-150} width={240} cell={60} align="center" />
      </node>
    </List>
    <TitleBar />
  </node>
);
