import { Badge } from '@/ui/kit/marks';

export default <Badge />;
