/** The routes of cards, their gear and recruitment. */
export const SMCARD_PROTO = {
  // Cards
  DFRECRUIT_EXTRACT: 'main.cardHandler.recurit',
  DFRECRUIT_LVUP: 'main.cardHandler.lvUp',
  DFRECRUIT_STARUP: 'main.cardHandler.starUp',
  DFRECRUIT_MIX: 'main.cardHandler.mixCard',
  DFRECRUIT_EXTENDCARDNUM: 'main.cardHandler.extendCardNum',
  ZSD_RESOLVECARD: 'main.cardHandler.resolveCard',
  ZSD_TOGGLE_EXTRACT_SWITCH: 'main.cardHandler.toggleExtractSwitch',
  ZSD_RESET_STAR: 'main.cardHandler.resetStar',
  ZSD_DISPLACESTAR: 'main.cardHandler.disPlaceStar',
  SKTZ_PERFECTCHANGE: 'main.cardHandler.perfectChange',
  DFRECRUIT_CHANGECARD: 'main.cardHandler.changeCard',
  CARD_ZHUANJI_GETREWARD: 'main.cardHandler.getCardBiographyReward',
  CARD_LOCKCARD: 'main.cardHandler.lockCard',
  CARD_UNLOCKCARD: 'main.cardHandler.unlockCard',
  CARD_RESETCARD: 'main.cardHandler.resetCard',
  CARD_SELECTCAMP: 'main.cardHandler.selectCamp',
  UNLOCK_QN: 'main.cardHandler.unLockQn',
  CHANGE_QN: 'main.cardHandler.changeQn',

  // Resonance
  GM_WEARRESONANCECARD: 'main.cardHandler.wearResonanceCard',
  GM_UNWEARRESONANCECARD: 'main.cardHandler.unWearResonanceCard',
  GM_ADDRESONANCECARDSLOT: 'main.cardHandler.addResonanceCardSlot',
  GM_REFRESHRESONANCESLOTTS: 'main.cardHandler.refreshResonanceSlotTs',

  // Equipment, jades and weapons
  DFRECRUIT_WEARCARDEQUIP: 'main.cardHandler.wearCardEquip',
  DFRECRUIT_UNWEARCARDEQUIP: 'main.cardHandler.unWearCardEquip',
  DFRECRUIT_STRONGEQUIPMENT: 'main.cardHandler.strongEquipment',
  DFRECRUIT_REFINEEQUIPMENT: 'main.cardHandler.refineEquipment',
  EQUIPMENT_RECASTJADE: 'main.cardHandler.recastJade',
  EQUIPMENT_SAVEJADEATTRSKILLS: 'main.cardHandler.saveJadeAttrSkills',
  EQUIPMENT_QUENCHINGJADE: 'main.cardHandler.quenchingJade',
  EQUIPMENT_LVUPWEAPON: 'main.cardHandler.lvUpWeapon',
  EQUIPMENT_RECYCLEWEAPON: 'main.cardHandler.recycleWeapon',

  // Magic tools
  FAQI_UNLOCKFAQI: 'main.cardHandler.unlockFaQi',
  FAQI_LVLUPFAQI: 'main.cardHandler.lvUpFaQi',
  FAQI_RESETFAQI: 'main.cardHandler.resetFaQi',
  FAQI_FORGETFAQI: 'main.cardHandler.forgetFaQi',

  // Living soil
  XIRANG_WEAR: 'main.cardHandler.wearXiRang',
  XIRANG_UNWEAR: 'main.cardHandler.unWearXiRang',
  XIRANG_UNLOCKSLOT: 'main.cardHandler.unlockXiRangSlot',
  XIRANGDEVOUR: 'main.cardHandler.devourXiRang',
  XIRANGRECAST: 'main.cardHandler.recastXiRang',
  XIRANGISREPLACESKILLS: 'main.cardHandler.replaceXiRangSkills',

  // Curved jades
  GOUYU_LVUPSLOT: 'main.cardHandler.lvUpGouYuSlot',
  GOUYU_WEAR: 'main.cardHandler.wearGouYu',
  GOUYU_UNWEAR: 'main.cardHandler.unWearGouYu',
  GOUYU_STARUP: 'main.cardHandler.starUpGouYu',
  GOUYU_TRANSFORM: 'main.cardHandler.transformGouYu',
  GOUYU_AWAKE: 'main.cardHandler.awakeGouYu',
  GOUYU_REFINE: 'main.cardHandler.refineGouYu',
  GOUYU_REFINESAVE: 'main.cardHandler.saveGouYuRefine',

  // Inner pills
  NEIDAN_WEAR: 'main.cardHandler.wearNeiDan',
  NEIDAN_UNWEAR: 'main.cardHandler.unWearNeiDan',
  NEIDAN_STRONG: 'main.cardHandler.strongNeiDan',
  NEIDAN_COMPOUND: 'main.cardHandler.compoundNeiDan',
  NEIDAN_AWAKE: 'main.cardHandler.awakeNeiDan',
  NEIDAN_RECAST: 'main.cardHandler.recastNeiDan',
  NEIDAN_SAVE_ATTR_SKILLS: 'main.cardHandler.saveNeiDanAttrSkills',
  NEIDAN_LOCK: 'main.cardHandler.lockNeiDan',
  NEIDAN_UNLOCK: 'main.cardHandler.unlockNeiDan',
} as const;
