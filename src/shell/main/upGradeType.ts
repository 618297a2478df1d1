/** What has risen, for the layer that shows results ("lySMCardUpStarResult"). */
export enum EUpGradeType {
  USERLV = 1,
  SMLV = 2,
  SMSTAR = 3,
}
