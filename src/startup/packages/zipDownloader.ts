import { reportError } from '@/engine/report';
import { appShell } from '@/sdk/native/appShell';
import { appDownloader } from './appDownloader';
import { ZipDownloaderState } from './packageTypes';
import { BadArchive, unpack } from './unpack';

export interface DownloadProgress {
  bytesReceived: number;
  downloadedBytes: number;
  totalBytes: number;
}
export interface DownloadReport {
  msg: ZipDownloaderState;
  data?: DownloadProgress;
}

/** A delay in milliseconds that lets the app close the file first. */
const BREATH = 100;
/** The app's error code for an interrupted download that can be resumed. */
const RESUMABLE = -3;

const closed = (path: string) => (path.endsWith('/') ? path : `${path}/`);

/** Downloads one archive in a native app and unpacks it in place. */
export class ZipDownloader {
  private readonly _downloadUrl: string;
  private readonly _storagePath: string;
  private _state = ZipDownloaderState.NONE;
  private _downloading = false;
  /** The current attempt's id. Callbacks from earlier attempts are ignored. */
  private _downloadTaskId = '';
  private _listener: ((report: DownloadReport) => void) | undefined;
  private _onComplete: (() => void) | undefined;

  constructor(
    downloadUrl: string,
    storagePath: string,
    private readonly _fileName: string,
    private readonly digest: string | undefined,
    private readonly _speedLimit = '',
  ) {
    this._downloadUrl = closed(downloadUrl);
    this._storagePath = closed(storagePath);
  }

  /** `completed` is called once, at the first success. */
  listen(listener: (report: DownloadReport) => void, completed: () => void): void {
    this._listener = listener;
    this._onComplete = completed;
  }

  private post(msg: ZipDownloaderState, data?: DownloadProgress): void {
    this._state = msg;
    this._listener?.({ msg, data });
  }

  downloadZip(): void {
    const downloader = appDownloader();
    if (this._downloading) return;
    if (!downloader) {
      this.post(ZipDownloaderState.DOWNLOAD_ZIP_FAILED);
      return;
    }
    this._downloading = true;
    const id = (this._downloadTaskId = `zip${Date.now()}`);
    const isCurrent = () => this._downloading && id === this._downloadTaskId;
    const url = this._downloadUrl + this._fileName;
    downloader.download({
      url,
      target: this._storagePath + this._fileName,
      ...(this._speedLimit && { speed: this._speedLimit }),
      onProgress: (bytesReceived, downloadedBytes, totalBytes) => {
        if (isCurrent()) this.post(ZipDownloaderState.DOWNLOAD_ZIP, { bytesReceived, downloadedBytes, totalBytes });
      },
      onSuccess: () => {
        if (!isCurrent()) return;
        this._downloading = false;
        setTimeout(() => void this.unzip(), BREATH);
      },
      onError: (code, message) => {
        if (!isCurrent()) return;
        this._downloading = false;
        if (code !== RESUMABLE) appShell()?.files.removeFolder(this._storagePath);
        this.post(ZipDownloaderState.DOWNLOAD_ZIP_FAILED);
        console.log(`${url} could not be downloaded: ${message} (${code})`);
      },
    });
  }

  async unzip(): Promise<void> {
    const files = appShell()?.files;
    if (!files) return;
    const archive = this._storagePath + this._fileName;
    const content = `${this._storagePath}assets/`;
    this.post(ZipDownloaderState.UNZIPING);
    try {
      await unpack(files, archive, content, this.digest);
      // The package counts as finished only once its archive is gone.
      if (!files.remove(archive)) throw new Error('the archive could not be removed');
    } catch (error) {
      reportError(`unpacking of ${archive}`, error);
      files.removeFolder(content);
      if (error instanceof BadArchive) files.remove(archive);
      this.post(ZipDownloaderState.UNZIP_ERROR);
      return;
    }
    const completed = this._onComplete;
    this._onComplete = undefined;
    completed?.();
    this.post(ZipDownloaderState.SUCCESS);
  }

  /** Retries after a failure. */
  retry(): void {
    const { _state: state } = this;
    setTimeout(() => {
      const isThere = appShell()?.files.exists(this._storagePath + this._fileName);
      if (state === ZipDownloaderState.UNZIP_ERROR && isThere) void this.unzip();
      else if (state === ZipDownloaderState.UNZIP_ERROR || state === ZipDownloaderState.DOWNLOAD_ZIP_FAILED)
        this.downloadZip();
    }, BREATH);
  }
}
