import { full, IconButton, ref, ScrollView, Sprite } from '@/ui/kit';
import { EBezierListView } from '@/ui/controls/list/eBezierListView';
import { FigureStage } from '../figureStage';
import { PfPlayerModelBig } from '../head';
import { Floating } from './floating';
import { PfSettingTaiZi } from './pfSettingTaiZi';
import { SkinCell, SkinDetails } from './skinPieces';

const WIDTH = 720;
const CELL = 170;
/** Lets the first and the last cell reach the middle. */
const PADDING = (WIDTH - CELL) / 2;

export default (
  <node name="pfSettingTaiZi" {...full}>
    <PfSettingTaiZi
      list={ref('pfEBezier', EBezierListView)}
      sPlayer={ref('pfPlayerModelBig', PfPlayerModelBig)}
      taiNode={ref('taiNode', Floating)}
    />
    <FigureStage bottom={630} color="#b8ffe0">
      <Floating />
    </FigureStage>
    <node name="pfEBezier" bottom={336} width={WIDTH} height={260}>
      <ScrollView horizontal vertical={false} />
      <EBezierListView
        item_pref_tpl={
          <SkinCell width={CELL} height={136}>
            <node name="icon" y={8} width={150} height={68}>
              <Sprite />
            </node>
          </SkinCell>
        }
        itemSettingInfo={{ gap_x: 4, padding_begin: PADDING, padding_end: PADDING }}
        startNode={ref('from')}
        point1={ref('bend1')}
        point2={ref('bend2')}
        endNode={ref('to')}
        maxScale={1.15}
        minScale={0.86}
        loadOnStart={false}
      />
      <node name="from" x={-400} y={18} />
      <node name="bend1" x={-130} y={-16} />
      <node name="bend2" x={130} y={-16} />
      <node name="to" x={400} y={18} />
    </node>
    <IconButton name="btnLeft" icon="ui:sign-left" x={-290} bottom={720} />
    <IconButton name="btnRight" icon="ui:sign-right" x={290} bottom={720} />
    <SkinDetails />
  </node>
);
