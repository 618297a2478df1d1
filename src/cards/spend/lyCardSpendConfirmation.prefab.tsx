/*
 * Lays out the body of the spend confirmation: a text, a grid of cards, an optional tick box and
 * two buttons. The component receives the text, grid and content node as references, and reaches
 * the tick box and the OK button by name. Cancel carries its own `CloseButton` and needs no
 * handler there.
 */
import {
  CheckBox,
  CloseButton,
  ETileListView,
  Grid,
  ink,
  LittleCard,
  Panel,
  ref,
  Rich,
  RichText,
  size,
  Text,
  TextButton,
} from '@/ui/kit';
import { CellName } from '../kit';
import { LyCardSpendConfirmation } from './lyCardSpendConfirmation';

/**
 * The grid's panel keeps 92 free above for the text and 160 below for the tick box and buttons,
 * which leaves 378 of the 630 height.
 */
export default (
  <node name="lyCardSpendConfirmation">
    <LyCardSpendConfirmation
      content={ref('content')}
      grid={ref('grid', ETileListView)}
      tContent={ref('tContent', RichText)}
    />
    <node name="content" width={624} height={630}>
      <Rich name="tContent" top={24} width={590} color={ink.dark} />
      <Panel ground="inset" top={92} bottom={160} left={4} right={4}>
        <Grid top={8} bottom={8} left={8} right={8} gap={8} layout={{ gap_y: 58, padding_begin: 10, padding_end: 58 }}>
          <LittleCard name="pfItem">
            <CellName />
          </LittleCard>
        </Grid>
      </Panel>
      <node name="noTip" bottom={96} height={52}>
        <node name="selectBG" width={360} height={52}>
          <CheckBox left={20} mark="selectNode" on={false} />
          <Text tid="LYALERT_1" left={72} align="left" size={size.small} color={ink.dark} width={290} height={40} />
        </node>
      </node>
      <TextButton tid="CANCLE" metal="jade" x={-130} bottom={8}>
        <CloseButton />
      </TextButton>
      <TextButton name="btnSure" tid="OK" x={130} bottom={8} />
    </node>
  </node>
);
