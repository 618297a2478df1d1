import { gutil_char, sprintf } from '@/game';
import { config } from '@/core/start/config';
import { netAlert } from '@/net/netAlert';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { appShell } from '@/sdk/native/appShell';
import { sdk } from '@/sdk/sdk';
import { OstrelTrackEvent, TATrackEvent } from '@/sdk/tracking/events';
import { OstrelLoadStep } from '@/sdk/tracking/loadStep';
import { trackLoadStep } from '@/sdk/tracking/trackLoadStep';
import type { PfLoadingBar } from '../bars/pfLoadingBar';
import { appDownloader } from '../packages/appDownloader';
import { SIZE_MB } from '../packages/packageTypes';
import type { HotUpdate } from '../update/versionCheck';
import { ManifestAssetsManager, MAState, type UpdateReport } from './manifestAssetsManager';

/** The folder for downloaded updates. A repair deletes it. */
const FOLDER = 'remote-assets/';

/** The bar's text key for each state. Failure states also show a prompt. */
const texts: Partial<Record<MAState, string>> = {
  [MAState.INITED]: 'SCUPDATE_12',
  [MAState.DOWNLOAD_MANIFEST_ERROR]: 'SCUPDATE_13',
  [MAState.DOWNLOAD_ZIP]: 'SCUPDATE_14',
  [MAState.DOWNLOAD_ZIP_FAILED]: 'SCUPDATE_15',
  [MAState.UNZIPING]: 'SCUPDATE_18',
  [MAState.UNZIP_ERROR]: 'SCUPDATE_17',
};
const failures: readonly MAState[] = [
  MAState.DOWNLOAD_MANIFEST_ERROR,
  MAState.DOWNLOAD_ZIP_FAILED,
  MAState.UNZIP_ERROR,
];

/** Runs an app update with progress on the loading bar, then restarts the game. */
export class HotUpdateRun {
  private _remoteAssetsMgr: ManifestAssetsManager | null = null;
  private _hotUpdateState = MAState.NONE;

  /** `isShown` returns whether the scene with the bar still exists. */
  constructor(
    private readonly bar: PfLoadingBar,
    private readonly isShown: () => boolean,
  ) {}

  assetsUpdate({ url, version = config.VERSION }: HotUpdate): void {
    const files = appShell()?.files;
    if (!files) return;
    this._remoteAssetsMgr = new ManifestAssetsManager(files.writablePath + FOLDER, url, version, files);
    this._remoteAssetsMgr.setOnTaskListener((report) => this.onTaskAssetsUpdate(report));
    this._remoteAssetsMgr.start();
  }

  private onTaskAssetsUpdate({ msg, data, error }: UpdateReport): void {
    if (!this.isShown()) return;
    if (msg !== this._hotUpdateState) this._trackHotUpdateEvent(msg, error);
    const text = gutil_char(texts[msg] ?? '');
    if (data) {
      const { downloadedBytes, totalBytes } = data;
      this.bar.string = sprintf(text, downloadedBytes / SIZE_MB, totalBytes / SIZE_MB);
      const percent = totalBytes < 1 ? 0 : Math.min(100, Math.floor((100 * downloadedBytes) / totalBytes));
      this.bar.extra(percent / 100, 0.9);
    } else if (text) {
      this.bar.string = text;
    }
    if (failures.includes(msg)) this._alertRemoteUpdate(text);
    if (msg !== MAState.SUCCESS) return;
    sdk.onMsg(SdkMsg.TRACK_OSTREL_EVENT, {
      event: OstrelTrackEvent.RESOURCE_DOWNLOAD,
      IN_GAME: false,
      COMMON: false,
      data: {},
    });
    appDownloader()?.restart();
  }

  private _trackHotUpdateEvent(state: MAState, error?: string): void {
    this._hotUpdateState = state;
    if (state < MAState.INITED) return;
    trackLoadStep(OstrelLoadStep.HOT_UPDATE_DOWNLOAD_MANIFEST + state - MAState.INITED);
    // The service counts from 1.
    const step = state - MAState.INITED + 1;
    sdk.onMsg(SdkMsg.TRACK_EVENT, {
      event: TATrackEvent.HOT_UPDATE,
      IN_GAME: false,
      data: { version: config.VERSION, hot_update_step: step, error },
    });
  }

  private _alertRemoteUpdate(content: string): void {
    netAlert(content, () => this._remoteAssetsMgr?.retry(), { tag: 'REMOTE_UPDATE', tid: 'RETRY' });
  }
}
