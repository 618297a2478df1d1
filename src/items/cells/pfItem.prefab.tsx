import { ItemCell } from '@/ui/kit/itemCell';

export default <ItemCell />;
