import { gutil_char, sprintf } from '@/game';
import { netAlert } from '@/net/netAlert';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import type { ShellFiles } from '@/sdk/native/appShell';
import { sdk } from '@/sdk/sdk';
import { appDownloader } from '../packages/appDownloader';
import { SIZE_MB } from '../packages/packageTypes';
import { unpack } from '../packages/unpack';
import type { DownloadProgress } from '../packages/zipDownloader';

export enum MAState {
  NONE,
  UNINITED,
  INITED,
  DOWNLOAD_MANIFEST_ERROR,
  DOWNLOAD_ZIP,
  DOWNLOAD_ZIP_FAILED,
  UNZIPING,
  UNZIP_ERROR,
  SUCCESS,
}

export interface UpdateReport {
  msg: MAState;
  /** The progress while the archive is downloading. */
  data?: DownloadProgress;
  error?: string;
}

/** The manifest that describes the update archive. */
interface Manifest {
  zip?: {
    /** The archive's size in bytes. */
    size?: number | string;
    /** Digest of the archive, in hexadecimal digits. */
    md5?: string;
  };
}

const BREATH = 100;
const closed = (path: string) => (!path || path.endsWith('/') ? path : `${path}/`);

/** Brings an installed app up to date: fetches a manifest, then the archive of changed files, and unpacks it. */
export class ManifestAssetsManager {
  private _state = MAState.UNINITED;
  private readonly _update_url: string;
  private readonly _storage_path: string;
  private _remote_manifest: Manifest = {};
  private _downloading = false;
  private _download_task_id = '';
  private _listener: ((report: UpdateReport) => void) | undefined;

  /** The manifest and the archive are both named after the version. */
  constructor(
    storagePath: string,
    url: string,
    private readonly _local_version: string,
    private readonly _fileUtils: ShellFiles,
  ) {
    this._storage_path = closed(storagePath);
    this._update_url = closed(url);
  }

  setOnTaskListener(listener: (report: UpdateReport) => void): void {
    this._listener = listener;
  }

  /** The folder in which the game finds the updated files. */
  getSearchPaths(): string {
    return this._storage_path;
  }

  private post(msg: MAState, data?: DownloadProgress, error?: string): void {
    this._state = msg;
    console.log(`hot update: ${MAState[msg]}`);
    this._listener?.({ msg, data, error });
  }

  private get manifestName(): string {
    return `${this._local_version}.diff.manifest`;
  }
  private get zipName(): string {
    return `${this._local_version}.diff.zip`;
  }

  start(): void {
    this.post(MAState.INITED);
    const failed = (reason: string) => this.post(MAState.DOWNLOAD_MANIFEST_ERROR, undefined, reason);
    this.fetch('dmID', this.manifestName, {
      onSuccess: () => this.readManifest(failed),
      onError: (reason) => failed(`download manifest file error:${reason}`),
    });
  }

  /** Downloads one file, ignoring callbacks from earlier attempts. */
  private fetch(
    kind: 'dmID' | 'dzID',
    name: string,
    hear: { onSuccess(): void; onError(reason: string): void; onProgress?(progress: DownloadProgress): void },
  ): void {
    if (this._downloading) return;
    const downloader = appDownloader();
    if (!downloader) {
      hear.onError('there is no downloader');
      return;
    }
    this._downloading = true;
    const id = (this._download_task_id = `${kind}${Date.now()}`);
    const isCurrent = () => this._downloading && id === this._download_task_id;
    const url = this._update_url + name;
    downloader.download({
      url,
      target: this._storage_path + name,
      onProgress: (bytesReceived, downloadedBytes, totalBytes) => {
        if (isCurrent()) hear.onProgress?.({ bytesReceived, downloadedBytes, totalBytes });
      },
      onSuccess: () => {
        if (!isCurrent()) return;
        this._downloading = false;
        hear.onSuccess();
      },
      onError: (code, message) => {
        if (!isCurrent()) return;
        this._downloading = false;
        console.log(`${url} could not be downloaded`);
        hear.onError(`${message}(${code})`);
      },
    });
  }

  private readManifest(failed: (reason: string) => void): void {
    const path = this._storage_path + this.manifestName;
    const text = this._fileUtils.exists(path) ? this._fileUtils.readText(path) : '';
    if (!text) {
      failed('downloaded manifest file empty');
      return;
    }
    try {
      this._remote_manifest = (JSON.parse(text) as Manifest | null) ?? {};
    } catch (error) {
      failed(`manifest file parse json err:${String(error)}`);
      return;
    }
    this.downloadZip(true);
  }

  private downloadZip(asks: boolean): void {
    if (this._downloading) return;
    const path = this._storage_path + this.zipName;
    if (this._fileUtils.exists(path)) this._fileUtils.remove(path);
    const size = Number(this._remote_manifest.zip?.size) || 0;
    this.post(MAState.DOWNLOAD_ZIP, { bytesReceived: 0, downloadedBytes: 0, totalBytes: size });
    const download = () =>
      this.fetch('dzID', this.zipName, {
        onProgress: (progress) => this.post(this._state, progress),
        onSuccess: () => void setTimeout(() => void this.unzip(), BREATH),
        onError: (reason) => this.post(MAState.DOWNLOAD_ZIP_FAILED, undefined, `download zip file error:${reason}`),
      });
    if (!asks || sdk.onMsg(SdkMsg.WIFI_STATE) === true) {
      download();
      return;
    }
    const content = sprintf(gutil_char('SCUPDATE_37'), size / SIZE_MB);
    netAlert(content, download, { tag: 'UPDATE' });
  }

  private async unzip(): Promise<void> {
    this.post(MAState.UNZIPING);
    const archive = this._storage_path + this.zipName;
    try {
      await unpack(this._fileUtils, archive, this._storage_path, this._remote_manifest.zip?.md5);
      this._fileUtils.remove(archive);
    } catch (error) {
      this.post(MAState.UNZIP_ERROR, undefined, `unzip file failed:${this.zipName} ${String(error)}`);
      return;
    }
    this.post(MAState.SUCCESS);
  }

  /** Retries after a failure, without asking the player again. */
  retry(): void {
    if (this._state === MAState.DOWNLOAD_MANIFEST_ERROR) this.start();
    else if (this._state === MAState.DOWNLOAD_ZIP_FAILED || this._state === MAState.UNZIP_ERROR)
      setTimeout(() => this.downloadZip(false), BREATH);
  }
}
