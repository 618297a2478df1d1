import { foundAt } from '../../items/sources';

const SECT = 2017;
const MERIT = 211;

/** Sacrifices, help and the sect's beasts all pay in merit. */
export default foundAt(SECT, [MERIT]);
