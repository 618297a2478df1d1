/** Activities built from shared templates, each with its own set of tables. */
export enum ETemplateActivity {
  QING_DIAN = 1,
  SHEN_KA = 2,
  SHEN_QI = 3,
  XJRHD = 4,
  LDHD = 5,
  DXJRHD = 6,
  YFDZ = 7,
  JRZX = 8,
}

/** The row of each template activity in TEMPLATE_ACTIVITY. An activity keeps its id through all of its turns. */
export enum ETemplateActivityId {
  QING_DIAN = 1,
  SHEN_KA = 301,
  SHEN_QI = 401,
  XJRHD = 10001,
  YXHD = 10002,
  QING_MING = 10003,
  LDHD = 20001,
  DXJRHD = 30001,
  YFDZ = 40001,
  JRZX = 50001,
}
