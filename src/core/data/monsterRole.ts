/** The stand-in for the enemy player in a battle against monsters. */
export const getFightMonsterRole = (ce: number) => ({
  uid: '---',
  name: '',
  ce,
  lv: 1,
  baseAttr: {} as Record<string, number>,
  shenQi: [] as never[],
  skillConfigs: [] as never[],
});
