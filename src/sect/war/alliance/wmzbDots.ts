const MAIN = 'lyLLMain_lyYYZCMain_lyWMZBMain';
/** The red dots of the alliance war. */
export const WmzbDot = {
  MAIN,
  DONATIONS: `${MAIN}_lyWMZBCityPreWar`,
  ASSIST: `${MAIN}_lyWMZBJMAssist`,
  GIFT: `${MAIN}_lyWMZBGift`,
  TOWER: `${MAIN}_lyWMZBYuPuTiMain`,
  QUIZ_ALL: `${MAIN}_lyWMZBQuiz`,
  QUIZ: `${MAIN}_lyWMZBQuiz_quiz`,
  QUIZ_REWARD: `${MAIN}_lyWMZBQuiz_reward`,
} as const;
