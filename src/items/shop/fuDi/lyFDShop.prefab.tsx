import { TapScreen } from '@/ui/kit';
import { LyFDShop } from './lyFDShop';

export default (
  <TapScreen name="lyFDShop" layer={LyFDShop} scene="fuDiShop" hasRow={false} pages={[{ layerName: 'pfFDShop' }]} />
);
