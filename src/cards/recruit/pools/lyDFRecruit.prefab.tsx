import { TapScreen } from '@/ui/kit';

export default <TapScreen name="lyDFRecruit" scene="summoning" hasRow={false} pages={[{ layerName: 'pfDFRecruit' }]} />;
