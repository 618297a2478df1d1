/*
 * Wraps the page `pfDFGongMing` in a tap screen as its only page.
 */
import { TapScreen } from '@/ui/kit';

export default (
  <TapScreen name="lyDFGongMing" scene="resonance" hasRow={false} pages={[{ layerName: 'pfDFGongMing' }]} />
);
