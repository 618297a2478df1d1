import { Figure } from '@/cards/kit';
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Enter,
  full,
  Glow,
  ink,
  Motes,
  Panel,
  Rich,
  size,
  Sprite,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyCrashBack } from './lyCrashBack';

const SHELF = 430;

/** A river carries back what was spent before the world began. */
export default (
  <node name="lyCrashBack" {...full}>
    <LyCrashBack />
    <Backdrop scene="returning" />
    <Motes color="#ffe6b0" top={300} reach={340} />
    <node top={TITLE_BAR} bottom={SHELF} width={720} safe>
      <Glow width={560} color="#ffe0a0" />
      <node y={-300}>
        <Enter from="pop" />
        <Figure name="art" scale={0.85} />
      </node>
    </node>
    <Panel bottom={24} width={680} height={SHELF} safe>
      <Enter />
      <node top={-46} width={620} height={110} opacity={225}>
        <Sprite frame="ui:ink-stroke" />
      </node>
      <Title tid="CASH_BACK_TITLE" top={-32} size={size.name} width={520} height={70} />
      <Rich name="lb_content" top={72} size={size.body} color={ink.text} width={620} height={80} />
      <GoodsRow name="rewards" y={-24} width={620} align="center" gap={20} />
      <TextButton name="btn_get" text="" bottom={28} width={320} />
    </Panel>
    <TitleBar />
  </node>
);
