import type { EventsOf } from '@/core/events/gameEvents';

/** The parts of the game that small installs lack; also the names of their folders. */
export const PackageType = {
  /** Required before the game can start. */
  FIRST: 'first-package',
  /** Can be downloaded while the player plays. */
  SUB: 'mini-package',
} as const;
export type PackageType = (typeof PackageType)[keyof typeof PackageType];

/** Bit flags for the packages that an install lacks. */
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
    /** `isChange` is true if the state changed, not just the progress. */
    [FirstPackageEvent.REFRESH]: { isChange: boolean };
    [SubPackageEvent.STATE_REFRESH]: { isChange: boolean };
  }
}

export const SIZE_MB = 1_048_576;
