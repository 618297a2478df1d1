import { gd, gui, gutil_char, PRIORITY, sprintf } from '@/game';
import { netAlert } from '@/net/netAlert';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { appShell } from '@/sdk/native/appShell';
import { sdk } from '@/sdk/sdk';
import { PackageType, SIZE_MB, ZipDownloaderState } from './packageTypes';
import { type DownloadReport, ZipDownloader } from './zipDownloader';

/** The configuration of one package. */
export interface PackageConfig {
  /** The size in bytes. If 0 or absent, the package doesn't exist. */
  size?: number;
  /** Digest of the archive, in hexadecimal digits. */
  md5?: string;
}
export interface PackageListener {
  onState(state: ZipDownloaderState, isChange: boolean): void;
  onComplete(): void;
}

const FILE = 'assets.zip';
/** The number of automatic retries. Progress resets the count. */
const RETRIES = 3;
const RETRY_PAUSE = 500;

/** A downloadable part of the game that this install lacks, with its location and progress. */
export abstract class IPackage {
  needDownload = false;
  needUnzip = false;
  /** The sizes are in megabytes. */
  startSize = 0;
  curSize = 0;
  totalSize = 0;
  /** The server time at which the download started. */
  timeStart = 0;
  protected cb: (() => void) | undefined;
  private _state = ZipDownloaderState.NONE;
  protected _isInited = false;
  private _retryCount = RETRIES;
  private _retryTimer: ReturnType<typeof setTimeout> | undefined;
  private readonly _storagePath: string;
  private readonly _downloader: ZipDownloader;

  constructor(
    type: PackageType,
    remoteUrl: string,
    private readonly _config: PackageConfig,
    private readonly _listener: PackageListener,
    speedLimit?: string,
  ) {
    this._storagePath = `${appShell()?.files.writablePath ?? ''}${type}/`;
    this._downloader = new ZipDownloader(`${remoteUrl}${type}`, this._storagePath, FILE, _config.md5, speedLimit);
    this._downloader.listen(
      (report) => this.onReport(report),
      () => _listener.onComplete(),
    );
  }

  get state(): ZipDownloaderState {
    return this._state;
  }

  /**
   * Decides what `start` will do, asking the player first if the download may cost them. Returns whether there is work.
   */
  abstract validPackage(callback: () => void): boolean;

  protected get isFinished(): boolean {
    return this.exists('assets/') && !this.exists(FILE);
  }

  /** An archive downloaded in an earlier run only needs unpacking. */
  protected takeArchive(): boolean {
    if (!this.exists(FILE)) return false;
    if (this.exists('assets/')) appShell()!.files.removeFolder(`${this._storagePath}assets/`);
    this.needUnzip = true;
    this.goOn();
    return true;
  }

  private exists(name: string): boolean {
    return appShell()?.files.exists(this._storagePath + name) ?? false;
  }

  /** Runs the stored callback once. */
  protected goOn(): void {
    const { cb } = this;
    this.cb = undefined;
    cb?.();
  }

  protected get isOnWifi(): boolean {
    return sdk.onMsg(SdkMsg.WIFI_STATE) === true;
  }
  protected question(tid: string): string {
    return sprintf(gutil_char(tid), (this._config.size ?? 0) / SIZE_MB);
  }

  /** Starts the download or unpacking, at most once per run. */
  start(): void {
    if (this._isInited) return;
    this._isInited = true;
    if (this.isFinished) return;
    if (this.needDownload) {
      this.needDownload = false;
      this.timeStart = gd.sysTs;
      this._downloader.downloadZip();
    } else if (this.needUnzip) {
      this.needUnzip = false;
      void this._downloader.unzip();
    }
  }

  private onReport({ msg, data }: DownloadReport): void {
    const isChange = msg !== this._state;
    this._state = msg;
    clearTimeout(this._retryTimer);
    if (data) {
      const size = data.downloadedBytes / SIZE_MB;
      if (size !== this.curSize) this._retryCount = RETRIES;
      this.curSize = size;
      this.startSize ||= size;
      this.totalSize = data.totalBytes / SIZE_MB;
    }
    this._listener.onState(msg, isChange);
    if (msg === ZipDownloaderState.DOWNLOAD_ZIP_FAILED) {
      if (this._retryCount-- > 0) this._retryTimer = setTimeout(() => this._downloader.retry(), RETRY_PAUSE);
      else this.askRetry('SUBPACKAGE_3');
    } else if (msg === ZipDownloaderState.UNZIP_ERROR) {
      this.askRetry('SUBPACKAGE_4');
    }
  }

  private askRetry(tid: string): void {
    const retry = () => {
      this._retryCount = RETRIES;
      this._downloader.retry();
    };
    netAlert(gutil_char(tid), retry, { tag: 'REMOTE_UPDATE', tid: 'RETRY' });
  }
}

export class FirstPackage extends IPackage {
  constructor(remoteUrl: string, config: PackageConfig, listener: PackageListener) {
    super(PackageType.FIRST, remoteUrl, config, listener);
  }

  validPackage(callback: () => void): boolean {
    this.cb = callback;
    if (this.isFinished) return false;
    if (this.takeArchive()) return true;
    this.needDownload = true;
    if (this.isOnWifi) this.goOn();
    // The game can't start without this package, so the prompt can't be dismissed.
    else netAlert(this.question('SCUPDATE_38'), () => this.goOn(), { tag: 'FIRST_PACKAGE' });
    return true;
  }
}

export class SubPackage extends IPackage {
  /** The download's speed limit in bytes per second, which keeps the game responsive. */
  private static readonly SPEED = '1048576';

  constructor(remoteUrl: string, config: PackageConfig, listener: PackageListener) {
    super(PackageType.SUB, remoteUrl, config, listener, SubPackage.SPEED);
  }

  validPackage(callback: () => void): boolean {
    this.cb = callback;
    // After a return to the login, the package may still be arriving.
    if (this.isFinished || this._isInited) {
      this.goOn();
      return false;
    }
    if (this.takeArchive()) return true;
    const download = () => {
      this.needDownload = true;
      this.goOn();
    };
    if (this.isOnWifi) download();
    else {
      const later = () => this.goOn();
      gui.alert(
        {
          content: this.question('SUBPACKAGE_0'),
          enableClose: true,
          ok: { text: gutil_char('OK'), cb: download },
          cancel: { text: gutil_char('CANCLE'), cb: later },
        },
        PRIORITY.NET,
        'SUB_PACKAGE',
      );
    }
    return true;
  }
}
