/*
 * Lays out the detail dialog: the talent's icon in a turning orbit, its name and level, two effect
 * rows, the cost and the button that raises it. The view fills these nodes by name, so a renamed
 * node needs the same change there.
 */
import { CostLine } from '@/items/kit';
import {
  CloseButton,
  Enter,
  Glow,
  ink,
  Note,
  Panel,
  SignButton,
  Spin,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyLPTianFuDetail } from './lyLPTianFuDetail';

/**
 * One captioned row. The name goes to the text and not to the panel around it, because the view
 * writes the effect straight into the node of that name.
 */
const Effect = ({ name, tid, y, color }: { name: string; tid: string; y: number; color: string }) => (
  <Panel ground="soft" y={y} width={560} height={84}>
    <Note tid={tid} align="left" x={-260} />
    <Text name={name} color={color} align="left" x={-170} width={430} height={72} />
  </Panel>
);

export default (
  <node name="lyLPTianFuDetail">
    <LyLPTianFuDetail />
    <Panel name="nBg" ground="dialog" width={620} height={580}>
      <Enter from="pop" />
      <node y={280}>
        <Glow width={420} color="#a89cff" />
        <node width={210} height={210}>
          <Sprite frame="compass:orbit" />
          <Spin />
        </node>
        <node width={150} height={150}>
          <Sprite frame="compass:learned" />
        </node>
        <node name="sIcon" width={108} height={108}>
          <Sprite />
        </node>
      </node>
      <SignButton name="btnClose" sign="close" top={14} right={14}>
        <CloseButton />
      </SignButton>
      <Title name="lbName" y={146} width={520} height={56} />
      <Note name="lbLv" y={100} />
      <Effect name="lbCurEffect" tid="LP_NOW" y={30} color={ink.text} />
      <Effect name="lbNextEffect" tid="LP_NEXT" y={-66} color={ink.good} />
      <CostLine y={-148} />
      <TextButton name="btnActive" tid="LP_RAISE" y={-214} width={260} />
    </Panel>
  </node>
);
