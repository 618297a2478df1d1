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
