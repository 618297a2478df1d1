import { festivalPacks } from '../festivalPacks';

export default festivalPacks('lyFestivalActivityPrayGift', 'PRAYTOWER_GIFTS');
