import { ItemCell } from '@/ui/kit';

export default <ItemCell />;
