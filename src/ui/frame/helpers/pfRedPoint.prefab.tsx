import { Badge } from '@/ui/kit/marks/marks';

export default <Badge />;
