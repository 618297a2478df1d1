import type { EventsOf } from '@/core/events/gameEvents';

/** The parts of the game that small installs lack; also the names of their folders. */
export const PackageType = {
  /** Needed before the game can begin. */
  FIRST: 'first-package',
  /** May come while the player plays. */
  SUB: 'mini-package',
} as const;
export type PackageType = (typeof PackageType)[keyof typeof PackageType];

/** What an install lacks, as bits. */
export enum PackageValue {
  FULL_PACKAGE = 0,
  FIRST_ONLY = 1,
  SUB_ONLY = 2,
  FIRST_AND_SUB = 3,
}

export enum ZipDownloaderState {
  NONE,
  DOWNLOAD_ZIP,
  DOWNLOAD_ZIP_FAILED,
  UNZIPING,
  UNZIP_ERROR,
  SUCCESS,
}

export const PackageEvent = { CHECK_FINISH: 'package-check-finish' } as const;
export const FirstPackageEvent = { FINISH: 'first-package-finish', REFRESH: 'first-package-refresh' } as const;
export const SubPackageEvent = { STATE_REFRESH: 'sub-package-state-refresh' } as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof PackageEvent>, EventsOf<typeof FirstPackageEvent> {
    /** `isChange`: not only the progress, but the state is another. */
    [FirstPackageEvent.REFRESH]: { isChange: boolean };
    [SubPackageEvent.STATE_REFRESH]: { isChange: boolean };
  }
}

/** Bytes of a megabyte. */
export const SIZE_MB = 1_048_576;
