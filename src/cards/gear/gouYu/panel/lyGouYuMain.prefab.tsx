/*
 * Declares the magatama screen, a TapScreen with `pfGouYuMain` as its only page.
 */
import { TapScreen } from '@/ui/kit';

export default <TapScreen name="lyGouYuMain" scene="magatama" hasRow={false} pages={[{ layerName: 'pfGouYuMain' }]} />;
