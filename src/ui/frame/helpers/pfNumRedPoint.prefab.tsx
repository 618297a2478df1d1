import { Badge } from '@/ui/kit/marks/marks';

export default <Badge num={1} />;
