import { ETapButtonGroup, full, Panel, ref, TabRow, Text } from '@/ui/kit';
import { Bracket, BracketOf } from './bracket';
import { PfXDZDSaiCheng } from './pfXDZDSaiCheng';

/** The bracket of the last 32, a group at a time, and that of the last four. */
export default (
  <node name="pfXDZDSaiCheng" {...full}>
    <PfXDZDSaiCheng
      btnsSC={ref('btnsSC', ETapButtonGroup)}
      btns={ref('btns', ETapButtonGroup)}
      content32={ref('content32', Bracket)}
      content8={ref('content8', Bracket)}
    />
    <Panel ground="soft" top={6} width={704} height={48}>
      <Text name="desc" width={680} height={38} />
    </Panel>
    <TabRow name="btnsSC" top={62} left={110} right={110} tabWidth={240} />
    <TabRow name="btns" top={136} left={24} right={24} tabWidth={160} />
    <node top={206} bottom={0} width={720}>
      <BracketOf name="content32" />
      <BracketOf name="content8" isFinal active={false} />
    </node>
  </node>
);
