/*
 * Declares the profile screen as three tapped pages, each with its layer, its icon and the key of
 * its red point; tap parameters may be passed on opening or left out.
 */
import { TapScreen } from '@/ui/kit';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySettingUser: TapParams | void;
  }
}

export default (
  <TapScreen
    name="lySettingUser"
    scene="profile"
    pages={[
      { layerName: 'pfSettingUser', btnSpf: ['ui:icon-scroll-unfurled'], redKey: 'pfMainUIRoot_pfSettingUser' },
      { layerName: 'pfSettingSkin', btnSpf: ['ui:icon-kimono'], redKey: 'pfMainUIRoot_pfSettingSkin' },
      { layerName: 'pfSettingTaiZi', btnSpf: ['ui:icon-lotus'], redKey: 'pfMainUIRoot_pfSettingTaiZi' },
    ]}
  />
);
