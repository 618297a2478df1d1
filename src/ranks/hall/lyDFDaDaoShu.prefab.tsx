import { TapScreen } from '@/ui/kit';
import { LyDFDaDaoShu } from './lyDFDaDaoShu';

export default (
  <TapScreen
    name="lyDFDaDaoShu"
    layer={LyDFDaDaoShu}
    scene="ranks"
    hasRow={false}
    pages={[{ layerName: 'pfDFDaDaoShu' }]}
  />
);
