import { Figure } from '@/cards/kit';
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Countdown,
  Enter,
  full,
  Glow,
  Heading,
  IconButton,
  Motes,
  Panel,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyActivitySYXSEnter } from './lyActivitySYXSEnter';

/** He stands over the ridge as tall as a mountain, before the last light. */
export default (
  <node name="lyActivitySYXSEnter" {...full}>
    <LyActivitySYXSEnter />
    <Backdrop scene="changyang" />
    <node y={-190}>
      <Enter from="pop" />
      <Glow y={330} width={980} color="#ff9a5a" />
      <Figure scale={0.7} />
      <Motes y={260} reach={330} color="#ffc890" />
    </node>
    <Countdown name="timeDesc" top={TITLE_BAR + 16} safe />
    <Panel name="sheet" bottom={16} width={696} height={392} safe>
      <Enter delay={0.1} />
      <Heading tid="SYXS_PRIZES" top={10} />
      <GoodsRow name="panel" top={70} width={620} cell={96} gap={18} align="center" />
      <IconButton name="btnReward" icon="ui:icon-bamboo" tid="SYXS_STICKS" x={-262} y={-70} />
      <IconButton name="btnGetReward" icon="ui:icon-scroll-quill" tid="SYXS_TERMS" x={-148} y={-70} />
      <IconButton name="btnGift" icon="ui:icon-present" tid="SYXS_PACKS" x={262} y={-70} />
      <TextButton name="btnGoTo" tid="SYXS_FIGHT" x={56} y={-76} width={250} height={92} />
    </Panel>
    <TitleBar />
  </node>
);
