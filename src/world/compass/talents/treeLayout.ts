import { direction, distance, type Point } from '@/engine/math';

/** The places of the talents, by branch and by position in the branch. The branches run clockwise from the top. */
export const TALENT_PLACES: readonly (readonly Point[])[] = [
  [[-1, 262], [-1, 368], [-92, 464], [2, 517], [90, 466], [1, 663]],
  [[190, 189], [274, 276], [205, 394], [315, 465], [218, 553], [349, 634]],
  [[272, 0], [301, -108], [378, -182], [416, 1], [381, 181], [300, 111]],
  [[190, -189], [274, -275], [206, -393], [317, -465], [219, -534], [151, -655]],
  [[-1, -262], [0, -368], [-92, -464], [0, -516], [91, -463], [1, -664]],
  [[-190, -189], [-273, -276], [-207, -393], [-316, -466], [-218, -534], [-150, -656]],
  [[-272, -1], [-300, -108], [-379, -180], [-413, 1], [-379, 183], [-300, 112]],
  [[-190, 188], [-274, 276], [-207, 394], [-314, 463], [-218, 554], [-348, 635]],
].map((branch) => branch.map(([x, y]) => ({ x: x!, y: y! }))); // prettier-ignore

/** The line that leads to each talent, from the one before it or from the centre. */
export const TALENT_LINES = TALENT_PLACES.flatMap((branch) =>
  branch.map((end, index) => {
    const start = branch[index - 1] ?? { x: 0, y: 0 };
    return { ...start, width: distance(start, end), angle: direction(start, end) };
  }),
);
