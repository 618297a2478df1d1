/** What stands for the enemy player where a team of monsters fights. */
export const getFightMonsterRole = (ce: number) => ({
  uid: '---',
  name: '',
  ce,
  lv: 1,
  baseAttr: {} as Record<string, number>,
  shenQi: [] as never[],
  skillConfigs: [] as never[],
});
