import { TapScreen } from '@/ui/kit';

export default <TapScreen name="lyLLArenaMain" hasRow={false} scene="duels" pages={[{ layerName: 'pfLLArenaMain' }]} />;
