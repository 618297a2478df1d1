import { foundAt } from '../../items/sources';

const MERIT = 211;

/** Sacrifices, help and the sect's beasts all pay in merit. */
export default foundAt('lyZMMain', [MERIT]);
