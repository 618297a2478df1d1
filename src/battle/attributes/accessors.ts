/**
 * Registers the `gxls.getter` methods that cards and battles need. The client loads all accessors anyway; other code
 * that builds teams imports this file.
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
