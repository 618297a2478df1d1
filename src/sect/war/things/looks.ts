import { EXlsName, gxls } from '@/game';

/** The frame of a gate or tower on the map, which its row's model names. */
export const gateLook = (gridId: number): string =>
  `warLand:${gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, gridId)?.model ?? 'gate0'}`;
