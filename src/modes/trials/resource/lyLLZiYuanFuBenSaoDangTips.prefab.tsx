import { ink, Panel, ref, Rich, size, TextButton } from '@/ui/kit';
import { LyLLZiYuanFuBenSaoDangTips } from './lyLLZiYuanFuBenSaoDangTips';

const step = { small: true, metal: 'jade', y: 0, width: 76 } as const;

export default (
  <node name="lyLLZiYuanFuBenSaoDangTips">
    <LyLLZiYuanFuBenSaoDangTips content={ref('content')} />
    <node name="content" width={560} height={340}>
      <Rich name="summary" imageAtlas="items" y={104} width={520} color={ink.dark} />
      <TextButton name="min" text="«" x={-216} {...step} />
      <TextButton name="sub" text="-" x={-128} {...step} />
      <Panel ground="inset" width={156} height={52}>
        <Rich name="num" size={size.large} color={ink.dark} />
      </Panel>
      <TextButton name="add" text="+" x={128} {...step} />
      <TextButton name="max" text="»" x={216} {...step} />
      <TextButton name="btnNo" tid="CANCLE" metal="jade" x={-130} y={-114} />
      <TextButton name="btnYes" tid="LYLLZIYUANFUBTN_21" x={130} y={-114} />
    </node>
  </node>
);
