/*
 * Lays out the talent screen: a scaled tree with its lines, a small copy of the wheel in the
 * middle, and a title bar with buttons to change the world. The talent cells are not part of the
 * layout, because the view builds them into the empty `nContainer` at run time.
 */
import { Backdrop, full, Motes, ref, SignButton, size, Skeleton, Spin, Sprite, Title, TitleBar } from '@/ui/kit';
import { CELL_INDEXES, cellFrame, cellPlace } from '../spin/wheel';
import { LyLPTianFu } from './lyLPTianFu';
import { TALENT_LINES } from './treeLayout';

/**
 * Each line is drawn twice from the same list: a thin dim one that stays, and a brighter one in
 * `lineArr` that starts with a fill of 0. The view addresses the children of `lineArr` by line
 * index, so they must keep the order of `TALENT_LINES` and have no other siblings. `lineArr` and
 * `nContainer` start inactive, and the view fades them in together.
 */
export default (
  <node name="lyLPTianFu" {...full}>
    <LyLPTianFu
      nBgAnim={ref('nBgAnim', Skeleton)}
      nYuanPanAnim={ref('nYuanPanAnim', Skeleton)}
      nContainer={ref('nContainer')}
      lineArr={ref('lineArr')}
    />
    <Backdrop scene="compassTalents" />
    <node name="tree" y={-14} scale={0.75}>
      <node name="nBgAnim">
        <Skeleton path="spine/compass/sky" />
      </node>
      <Motes reach={480} color="#c9d4ff" />
      {TALENT_LINES.map((line) => (
        <node {...line} height={3} anchorX={0}>
          <Sprite frame="ui:white" color="#7d83bd" />
        </node>
      ))}
      <node name="lineArr" active={false}>
        {TALENT_LINES.map((line) => (
          <node {...line} height={6} anchorX={0}>
            <Sprite frame="ui:white" color="#ffdf94" type="filled" fillRange={0} />
          </node>
        ))}
      </node>
      <node name="nYuanPanAnim">
        <Skeleton path="spine/compass/disc" />
      </node>
      <node name="cells" scale={0.6}>
        <node width={330} height={330}>
          <Sprite frame="compass:dial" />
          <Spin speed={-4} />
        </node>
        <node width={130} height={130}>
          <Sprite frame="compass:hub" />
          <Spin speed={-20} />
        </node>
        {CELL_INDEXES.map((index) => (
          <node width={104} height={104} {...cellPlace(index)}>
            <Sprite frame={cellFrame(index)} />
          </node>
        ))}
      </node>
      <node name="nContainer" active={false} />
    </node>
    <node name="nTitleBg" bottom={20} width={460} height={60} safe>
      <Sprite frame="ui:title-plate" />
      <Title name="lbMapName" size={size.heading} width={320} height={48} />
      <SignButton name="btnLeft" sign="left" x={-230} />
      <SignButton name="btnRight" sign="right" x={230} />
    </node>
    <TitleBar back="btnBack" />
  </node>
);
