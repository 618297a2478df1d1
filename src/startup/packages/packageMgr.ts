import { EMgr, IManager } from '@/game';
import { http } from '@/net/http';
import { sdk } from '@/sdk/sdk';
import { OstrelLoadStep } from '@/sdk/tracking/loadStep';
import { trackLoadStep } from '@/sdk/tracking/trackLoadStep';
import { FirstPackage, type IPackage, type PackageConfig, SubPackage } from './gamePackage';
import {
  FirstPackageEvent,
  PackageEvent,
  PackageType,
  PackageValue,
  SubPackageEvent,
  ZipDownloaderState,
} from './packageTypes';

declare module '@/core/registry' {
  interface Managers {
    package: PackageManager;
  }
}

/** The package configuration bundled with the install. */
interface AppConfig {
  /** True if the install lacks this package. */
  firstPackage?: boolean;
  subPackage?: boolean;
  version?: string;
}
/** The package configuration from the server. */
interface PackagesConfig {
  firstPackage?: PackageConfig;
  subPackage?: PackageConfig;
  version?: string;
}

const APP_FILE = 'pmvapp.cfg';
const PACKAGES_FILE = 'pmvpkg.cfg';
const RETRY_PAUSE = 500;
/** The number of failed attempts after which the player is notified. Retries continue regardless. */
const PATIENCE = 6;

const firstSteps: Partial<Record<ZipDownloaderState, { step: OstrelLoadStep; onChange?: boolean }>> = {
  [ZipDownloaderState.DOWNLOAD_ZIP]: { step: OstrelLoadStep.FIRST_ZIP, onChange: true },
  [ZipDownloaderState.DOWNLOAD_ZIP_FAILED]: { step: OstrelLoadStep.FIRST_ZIP_FAIL, onChange: true },
  [ZipDownloaderState.UNZIPING]: { step: OstrelLoadStep.FIRST_ZIP_SUCCESS },
  [ZipDownloaderState.UNZIP_ERROR]: { step: OstrelLoadStep.FIRST_ZIP_UNZIP_FAIL },
  [ZipDownloaderState.SUCCESS]: { step: OstrelLoadStep.FIRST_ZIP_UNZIP_SUCCESS },
};

/** Finds out which packages a small install lacks and downloads them. A complete install has no configuration. */
export class PackageManager extends IManager {
  /** Called when the server is repeatedly unreachable. */
  onTrouble: () => void = () => {};

  private _app_config: AppConfig | undefined;
  private _pkg_config: PackagesConfig | undefined;
  private _remoteUrl = '';
  private readonly _pkgs = new Map<PackageType, IPackage>();

  constructor() {
    super(EMgr.PACKAGE);
  }

  /** Returns true if this install lacks packages. CHECK_FINISH is raised once their details are known. */
  check(packageUrl: string): boolean {
    if (!packageUrl) return false;
    this.readConfigs();
    const value = this.GetPackageValue();
    if (value === PackageValue.FULL_PACKAGE) return false;
    this._remoteUrl = `${packageUrl.replace(/\/?$/, '/')}${value}/`;
    if (this._pkg_config) this.setUp();
    else this.fetchConfig();
    return true;
  }

  GetPackageValue(): PackageValue {
    const { _pkg_config: packages, _app_config: app } = this;
    const isFirst = packages ? !!packages.firstPackage?.size : !!app?.firstPackage;
    const isSub = packages ? !!packages.subPackage?.size : !!app?.subPackage;
    return (isFirst ? PackageValue.FIRST_ONLY : 0) | (isSub ? PackageValue.SUB_ONLY : 0);
  }

  GetVersion(): string | undefined {
    this.readConfigs();
    return this._pkg_config?.version ?? this._app_config?.version;
  }

  private readConfigs(): void {
    this._app_config ??= read(APP_FILE);
    this._pkg_config ??= read(PACKAGES_FILE);
  }

  private fetchConfig(tries = 1): void {
    http.origin<Uint8Array | null>(
      this._remoteUrl + PACKAGES_FILE,
      { method: 'GET' },
      (error: string, bytes: Uint8Array | null) => {
        if (!error && bytes?.length) {
          sdk.writeToFile(PACKAGES_FILE, bytes, true, true);
          this._pkg_config = read(PACKAGES_FILE);
        }
        if (this._pkg_config) {
          this.setUp();
          return;
        }
        if (tries === PATIENCE) this.onTrouble();
        setTimeout(() => this.fetchConfig(tries + 1), RETRY_PAUSE);
      },
    );
  }

  private setUp(): void {
    const value = this.GetPackageValue();
    const { firstPackage = {}, subPackage = {} } = this._pkg_config ?? {};
    const { _pkgs: packages, _remoteUrl: url } = this;
    if (value & PackageValue.FIRST_ONLY && !packages.has(PackageType.FIRST)) {
      packages.set(
        PackageType.FIRST,
        new FirstPackage(url, firstPackage, {
          onState: this.onFirstState,
          onComplete: () => this.emit(FirstPackageEvent.FINISH),
        }),
      );
    }
    if (value & PackageValue.SUB_ONLY && !packages.has(PackageType.SUB)) {
      packages.set(
        PackageType.SUB,
        new SubPackage(url, subPackage, { onState: this.onSubState, onComplete: () => {} }),
      );
    }
    this.emit(PackageEvent.CHECK_FINISH);
  }

  private readonly onFirstState = (state: ZipDownloaderState, isChange: boolean) => {
    const report = firstSteps[state];
    if (report && (isChange || !report.onChange)) trackLoadStep(report.step);
    this.emit(FirstPackageEvent.REFRESH, { isChange });
  };

  private readonly onSubState = (_state: ZipDownloaderState, isChange: boolean) => {
    this.emit(SubPackageEvent.STATE_REFRESH, { isChange });
  };

  getPackage(type: PackageType): IPackage | undefined {
    return this._pkgs.get(type);
  }

  /**
   * Calls back once the package's next action is decided. If there is no such package, it calls back immediately unless
   * `silent` is set.
   */
  validPackage(type: PackageType, callback: () => void, silent = false): boolean {
    const wanted = this._pkgs.get(type);
    if (wanted) return wanted.validPackage(callback);
    if (!silent) callback();
    return false;
  }

  Start(type: PackageType): void {
    this._pkgs.get(type)?.start();
  }

  GetState(type: PackageType): ZipDownloaderState {
    return this._pkgs.get(type)?.state ?? ZipDownloaderState.NONE;
  }

  /** Sizes are in megabytes. `start` is the amount already present when the download began at `startTs`. */
  GetProgress(type: PackageType): { cur: number; total: number; start: number; startTs: number } {
    const { curSize = 0, totalSize = 0, startSize = 0, timeStart = 0 } = this._pkgs.get(type) ?? {};
    return { cur: curSize, total: Math.max(1, totalSize), start: startSize, startTs: timeStart };
  }

  /** Whether there is something to download or unpack. */
  isPackageActive(type: PackageType): boolean {
    const wanted = this._pkgs.get(type);
    return !!wanted && wanted.state !== ZipDownloaderState.SUCCESS && (wanted.needDownload || wanted.needUnzip);
  }
}

function read<T extends object>(file: string): T | undefined {
  const text = sdk.readFromFile(file, false);
  if (!text) return undefined;
  try {
    const config = JSON.parse(text) as T | null;
    return config && typeof config === 'object' ? config : undefined;
  } catch {
    return undefined;
  }
}

export const packageMgr = new PackageManager();
