/** How the hall looks in each of its turns. */
export interface TurnLook {
  scene: string;
  /** The card in the middle of the wheel, who guards what the turn asks for. */
  card: number;
}

const ZHONG_KUI = 1301;
const MENG_PO = 1101;
const LUO_GODDESS = 5401;

const looks: TurnLook[] = [
  { scene: 'returnOfArtifacts', card: ZHONG_KUI },
  { scene: 'returnOfWishes', card: MENG_PO },
  { scene: 'returnOfEarth', card: LUO_GODDESS },
];

export const turnLook = (turnId: number): TurnLook => looks[turnId - 1] ?? looks[0]!;
