import { Badge } from '@/ui/kit/marks';

export default <Badge num={1} />;
