import { festivalPacks } from '../festivalPacks';

export default festivalPacks('lyFestivalActivityQXCHGift', 'QXCH_GIFTS');
