import { TapScreen } from '@/ui/kit';
import { LyDFDaDaoShuYangCheng } from './lyDFDaDaoShu';

const ELEMENTS = [
  ['PFPAIHANGBANG_9', 'ui:icon-whirlwind'],
  ['PFPAIHANGBANG_10', 'ui:icon-flame'],
  ['PFPAIHANGBANG_11', 'ui:icon-big-wave'],
  ['PFPAIHANGBANG_12', 'ui:icon-mountains'],
] as const;

export default (
  <TapScreen
    name="lyDFDaDaoShuYangCheng"
    layer={LyDFDaDaoShuYangCheng}
    scene="rankElements"
    pages={ELEMENTS.map(([tid, icon]) => ({ layerName: 'pfDFDaDaoShuYangCheng', tid, btnSpf: [icon] }))}
  />
);
