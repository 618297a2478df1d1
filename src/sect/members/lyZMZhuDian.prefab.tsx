import { TapScreen } from '@/ui/kit';
import { LyZMZhuDian } from './lyZMZhuDian';

export default (
  <TapScreen
    name="lyZMZhuDian"
    layer={LyZMZhuDian}
    scene="sectHall"
    pages={[
      {
        layerName: 'pfZMZhuDian',
        tid: 'LYZMZHUDIAN_17',
        btnSpf: ['ui:icon-temple-gate'],
        redKey: 'lyDFMain_lyZMMain_lyZMZhuDian',
      },
      { layerName: 'pfZMSearch', tid: 'LYZMZHUDIAN_18', btnSpf: ['ui:icon-podium'] },
    ]}
  />
);
