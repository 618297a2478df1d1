/*
 * Lays out the shop: the shared template shop fills the space below the title bar, with a
 * countdown strip above and a floating chest as the gift button. The chest's Sprite has no frame
 * here because refresh() sets it through the path 'btnFree/chest', so both node names must stay.
 */
import { Backdrop, Countdown, CountdownView, Float, full, Panel, ref, Sprite, TITLE_BAR, TitleBar } from '@/ui/kit';
import { TemplateShop } from '../../template/shopPanel/templateShop';
import { LyFestivalActivityQXCHShangHui } from './lyFestivalActivityQXCHShangHui';

export default (
  <node name="lyFestivalActivityQXCHShangHui" {...full}>
    <LyFestivalActivityQXCHShangHui countdown={ref('countdown', CountdownView)} />
    <Backdrop scene="exorcism" />
    <node top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      <TemplateShop keeper="spine/liHui/bowman" greeting="QXCH_GREETING" color="#ffb0a0" />
      <Panel ground="row" top={10} width={380} height={44}>
        <Countdown />
      </Panel>
      <node name="btnFree" left={8} top={216} width={96} height={96}>
        <Sprite frame="ui:round" />
        <node name="chest" width={70} height={70}>
          <Sprite />
          <Float reach={3} seconds={3} />
        </node>
      </node>
    </node>
    <TitleBar />
  </node>
);
