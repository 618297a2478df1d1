/** The kind of upgrade that the result layer ("lySMCardUpStarResult") shows. */
export enum EUpGradeType {
  USERLV = 1,
  SMLV = 2,
  SMSTAR = 3,
}
