import { TapScreen } from '@/ui/kit';

export default (
  <TapScreen
    name="lyZSD"
    scene="rebirth"
    pages={[
      { layerName: 'pfZSDMix', tid: 'PFZSDMIX_3', btnSpf: ['ui:icon-fire-bowl'], redKey: 'lyDFMain_lyZSD_pfZSDMix' },
      {
        layerName: 'pfZSDResolve',
        tid: 'PFZSDRESOLVE_10',
        btnSpf: ['ui:icon-star-swirl'],
        redKey: 'lyDFMain_lyZSD_pfZSDResolve',
      },
      { layerName: 'pfZSDReplace', btnSpf: ['ui:icon-linked-rings'] },
      { layerName: 'pfZSDResetStar', btnSpf: ['ui:icon-star-cycle'] },
    ]}
  />
);
