/** The links of the modes in which servers meet. */
export const EYyzcLinkId = {
  YUN_FU_YU_KUANG: 1055,
  SHEN_YUAN_MO_YU: 1063,
  JUE_ZHAN_JIU_XIAO: 1086,
  WAN_MENG_ZHENG_BA: 1088,
} as const;
