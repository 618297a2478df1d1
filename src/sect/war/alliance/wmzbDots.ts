/** The red dots of the alliance war. */
export const WmzbDot = {
  MAIN: 'lyLLMain_lyYYZCMain_lyWMZBMain',
  DONATIONS: 'lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBCityPreWar',
  ASSIST: 'lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBJMAssist',
  GIFT: 'lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBGift',
  TOWER: 'lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBYuPuTiMain',
  QUIZ_ALL: 'lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBQuiz',
  QUIZ: 'lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBQuiz_quiz',
  QUIZ_REWARD: 'lyLLMain_lyYYZCMain_lyWMZBMain_lyWMZBQuiz_reward',
} as const;
