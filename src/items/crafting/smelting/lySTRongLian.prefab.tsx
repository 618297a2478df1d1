/*
 * Declares the smelting screen, a single page without a tab row.
 */
import { TapScreen } from '@/ui/kit';

export default <TapScreen name="lySTRongLian" scene="smelter" hasRow={false} pages={[{ layerName: 'pfSTRongLian' }]} />;
