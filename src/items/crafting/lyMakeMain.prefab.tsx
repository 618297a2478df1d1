/*
 * Declares the crafting screen with its three tabs; their order sets the `idx` for opening one
 * directly, 2 being the jade page.
 */
import { TapScreen } from '@/ui/kit';

export default (
  <TapScreen
    name="lyMakeMain"
    scene="furnaceRoom"
    pages={[
      { layerName: 'pfMakeLianDan', btnSpf: ['ui:icon-cauldron'], redKey: 'lyDFMain_lyMakeMain_lianDan' },
      { layerName: 'pfMakeLianQi', btnSpf: ['ui:icon-anvil'], redKey: 'lyDFMain_lyMakeMain_lianQi' },
      { layerName: 'pfMakeLianYu', btnSpf: ['ui:icon-gem-pendant'], redKey: 'lyDFMain_lyMakeMain_lianYu' },
    ]}
  />
);
