/*
 * Lays out the forge's main layer: two full backdrops, a pair of pictures, the node that holds the
 * pages, a countdown and the list of tabs. LyActivityArtifact switches bgType1, bgType2 and
 * imgFigure by name, and fades the two picture nodes in turn. Both pictures begin at opacity 0, so
 * nothing shows there before the first fade.
 */
import { TAP_BAR } from '@/ui/controls/tabs/frame';
import { Backdrop, Countdown, CountdownView, Emblem, full, Panel, ref, Sprite, TITLE_BAR } from '@/ui/kit';
import { LyActivityArtifact } from './lyActivityArtifact';

/**
 * The order of tapInfos counts: with the full list, idx 3 opens the cases. The cases have no
 * redKey, and artifactDots has no rule for them either. The lottery tab's key is the common
 * beginning of the two points for tasks and wishes.
 */
export default (
  <node name="lyActivityArtifact" {...full}>
    <LyActivityArtifact
      content={ref('content')}
      timeL={ref('timeL', CountdownView)}
      pictures={ref('pictures')}
      tapInfos={[
        {
          layerName: 'pfActivityArtifactLottery',
          tid: 'FORGE_TAB',
          btnSpf: ['ui:icon-anvil-impact'],
          redKey: 'lyActivityArtifact_pfActivityArtifactLottery',
        },
        {
          layerName: 'pfActivityArtifactSign',
          tid: 'FORGE_SIGN',
          btnSpf: ['ui:icon-small-fire'],
          redKey: 'lyActivityArtifact_pfActivityArtifactSign',
        },
        {
          layerName: 'pfActivityArtifactGift',
          tid: 'FORGE_GIFTS',
          btnSpf: ['ui:icon-present'],
          redKey: 'lyActivityArtifact_pfActivityArtifactGift',
        },
        { layerName: 'pfActivityArtifactOptionGift', tid: 'FORGE_CASES', btnSpf: ['ui:icon-open-treasure-chest'] },
        {
          layerName: 'pfActivityArtifactShop',
          tid: 'FORGE_SHOP',
          btnSpf: ['ui:icon-coal-wagon'],
          redKey: 'lyActivityArtifact_pfActivityArtifactShop',
        },
      ]}
    />
    <node name="bgType1" {...full}>
      <Backdrop scene="forge" />
    </node>
    <node name="bgType2" {...full} active={false}>
      <Backdrop scene="armoury" />
    </node>
    <node name="imgFigure" top={TITLE_BAR} width={720} height={300} active={false} safe>
      <Emblem color="#ffc98a" width={250} y={-6}>
        <node name="pictures">
          {[0, 1].map(() => (
            <node name="picture" width={190} height={190} opacity={0}>
              <Sprite />
            </node>
          ))}
        </node>
      </Emblem>
    </node>
    <node name="content" top={TITLE_BAR} bottom={TAP_BAR} left={0} right={0} safe />
    <Panel ground="row" top={TITLE_BAR + 10} left={24} width={240} height={44} safe>
      <Countdown name="timeL" />
    </Panel>
  </node>
);
