import { Glow, Panel, Sprite, Title } from '@/ui/kit';
import { LyLetterDetail } from './lyLetterDetail';
import { MailSheet } from './mailSheet';

export default (
  <node name="lyLetterDetail">
    <LyLetterDetail />
    <MailSheet band={230}>
      <Panel ground="row" top={4} width={564} height={210}>
        <Glow x={-170} width={260} />
        <node name="portrait" x={-170} width={150} height={200}>
          <Sprite />
        </node>
        <Title name="writer" x={90} width={330} height={120} />
      </Panel>
    </MailSheet>
  </node>
);
