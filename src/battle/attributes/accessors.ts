/** The operations of `gxls.getter` that cards and battles stand on. Whoever builds teams imports them; the client has those of all systems. */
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
