import { arenaParameters } from './define';

export default [arenaParameters({ meiShanAdd: [1, 2, 3, 5] })];
