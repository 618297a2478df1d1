/*
 * Builds the frame of the ceremony: a backdrop, the area for the open page, and six tabs. Each tab
 * names the page to load, its label and icon, and the red dot it carries. The controller passes
 * this list through the activity's tab lookup before the frame starts.
 */
import { TAP_BAR } from '@/ui/controls/tabs/frame';
import { ChosenBackdrop, full, ref, Sprite, TITLE_BAR } from '@/ui/kit';
import { LyActivityCeremony } from './lyActivityCeremony';

/**
 * The order of the tabs matters. The controller gives index 0 the loom's backdrop and all others
 * the terrace, and callers open a tab by its index, such as 3 for the ladder. A redKey has to
 * match a rule in ceremonyActivity.ts.
 */
export default (
  <node name="lyActivityCeremony" {...full}>
    <LyActivityCeremony
      content={ref('content')}
      scene={ref('backdrop/scene', Sprite)}
      scroll
      tapInfos={[
        {
          layerName: 'pfActivityCeremonyMain',
          tid: 'CEREMONY_DRAW',
          btnSpf: ['ui:icon-kimono'],
          redKey: 'lyActivityCeremony_pfActivityCeremonyMain',
        },
        {
          layerName: 'pfActivityCeremonyTask',
          tid: 'CEREMONY_STAGES',
          btnSpf: ['ui:icon-tied-scroll'],
          redKey: 'lyActivityCeremony_pfActivityCeremonyTask',
        },
        {
          layerName: 'pfActivityCeremonyAutumnTask',
          tid: 'CEREMONY_TASKS',
          btnSpf: ['ui:icon-scroll-quill'],
          redKey: 'lyActivityCeremony_pfActivityCeremonyAutumnTask',
        },
        {
          layerName: 'pfActivityCeremonyXDGift',
          tid: 'CEREMONY_LADDER',
          btnSpf: ['ui:icon-pagoda'],
          redKey: 'lyActivityCeremony_pfActivityCeremonyXDGift',
        },
        {
          layerName: 'pfActivityCeremonyShop',
          tid: 'CEREMONY_SHOP',
          btnSpf: ['ui:icon-shop'],
          redKey: 'lyActivityCeremony_pfActivityCeremonyShop',
        },
        {
          layerName: 'pfActivityCeremonyGiftShop',
          tid: 'CEREMONY_PACKS',
          btnSpf: ['ui:icon-present'],
          redKey: 'lyActivityCeremony_pfActivityCeremonyGiftShop',
        },
      ]}
    />
    <ChosenBackdrop />
    <node name="content" top={TITLE_BAR} bottom={TAP_BAR} left={0} right={0} safe />
  </node>
);
