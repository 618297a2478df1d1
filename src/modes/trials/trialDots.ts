export const TrialDot = {
  TOWER: 'lyLLMain_lyLLClimbingTower_tower',
  SPIRITS: 'lyLLMain_lySLMJMain',
  XIN_MO: 'lyLLMain_lyXinMoChallenge_reward',
  MOUNTAIN: 'lyLLMain_lySGZCMain_lyBZSMain_reward',
  DYZS: 'lyLLMain_lySGZCMain_lyDYZSMain',
  XSRQ: 'lyLLMain_lySGZCMain_lyXSRQMain',
} as const;

/** The dots of the resource dungeons, by type. */
export const RESOURCE_DOTS = {
  1: 'lyLLMain_lyLLZiYuanFuBen_1',
  2: 'lyLLMain_lyLLZiYuanFuBen_2',
  3: 'lyLLMain_lyLLZiYuanFuBen_3',
  4: 'lyLLMain_lyLLZiYuanFuBen_4',
  5: 'lyLLMain_lyLLZiYuanFuBen_5',
} as const;
