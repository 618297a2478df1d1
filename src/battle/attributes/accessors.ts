/**
 * All that `gxls.getter.getCard` and battles stand on. The client and the realm find accessors by their file names;
 * tests and tools that run without a bundler import this.
 */
import '../sim/rows/skillAccessor';
import '@/cards/formulas/campEffectAccessor';
import '@/cards/formulas/cardAccessor';
import '@/cards/formulas/cardPowerAccessor';
import '@/cards/formulas/cardSpendAccessor';
import '@/cards/gear/equipmentAccessor';
import '@/cards/gear/gouYuAccessor';
import './additionalAccessor';
import './monsterAccessor';
import './roleAccessor';
