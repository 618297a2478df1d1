import { layer, layers, links } from '../../shell/link';
import { t } from '../../table';

const RADAR = 7704;

export default [
  ...links([{ id: RADAR, key: 'lyWJLeiDa', name: t('万界图', 'Worlds') }]),
  layers([layer('lyWJLeiDa', RADAR)]),
];
