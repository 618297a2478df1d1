import { gxls } from '@/config/gxls';
import type { Table } from '@/config/tables';
import { sprintf_g } from '@/core/text/sprintf';
import { http } from '@/net/http';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { RechargeUtils } from '@/recharge/rechargeUtils';
import { sdk } from '@/sdk/sdk';
import { LoadState } from '@/sdk/tracking/loadState';
import { OstrelLoadStep } from '@/sdk/tracking/loadStep';
import { trackLoadStep } from '@/sdk/tracking/trackLoadStep';
import type { PfLoadingBar } from '../bars/pfLoadingBar';
import { SIZE_MB } from '../packages/packageTypes';
import { Archive, digestOf, EXTENSION } from './archive';
import { prepareArchive, takeEarlyArchive } from './earlyArchive';

/** The path of the archive's cached copy on the device. */
const FILE = 'assets/raw-assets/resources/conf.bin';
/** The time budget per frame for parsing tables, in milliseconds. */
const FRAME_SHARE = 12;
/** The number of download attempts, a second apart, before the player is asked. */
const TRIES = 4;

/** Whether the device keeps a copy of the archive, which is nearly always the current one. Browsers don't. */
export const hasStoredArchive = (): boolean => !!sdk.readFromFile(FILE, true);

/** Loads the current version's tables into `gxls`, from the device's cache or else from the network. */
export class ConfigArchive {
  /** Called when no valid archive can be obtained. */
  failed: () => void = () => {};

  private _xls_url = '';
  private _xls_version = '';
  private _zip_obj: Archive | null = null;
  private _zip_list: string[] = [];
  private _xls_cur = 0;
  private _xls_max = 0;
  private tries = 0;
  /** Incremented at each start, so that stale results are ignored. */
  private run = 0;

  constructor(private readonly bar: PfLoadingBar) {}

  start(url: string): void {
    this.run++;
    this.tries = 0;
    this._xls_url = url;
    this._xls_version = gxls.digest = digestOf(url);
    this.loadzip();
  }

  /** Cancels the load when the scene is left. */
  stop(): void {
    this.run++;
    this._zip_obj = null;
  }

  private loadzip(): void {
    trackLoadStep(OstrelLoadStep.XLS_CHECK);
    const bytes = sdk.readFromFile(FILE, true);
    const copy = bytes && new Archive(bytes);
    if (copy && copy.digest === this._xls_version) this.unZipXls(copy);
    else this.downloadXls();
  }

  private downloadXls(): void {
    trackLoadStep(OstrelLoadStep.XLS_DOWNLOAD);
    const { run } = this;
    const receive = (archive: Archive | null) => {
      if (run !== this.run) return;
      if (!archive?.bytes.length || archive.digest !== this._xls_version) {
        trackLoadStep(OstrelLoadStep.XLS_DOWNLOAD_FAILED);
        this.again(() => this.downloadXls());
        return;
      }
      trackLoadStep(OstrelLoadStep.XLS_DOWNLOAD_SUCCESS);
      sdk.writeToFile(FILE, archive.bytes, true, true);
      this.unZipXls(archive);
    };
    const onProgress = (received: number, total: number) => {
      if (run === this.run) this.bar.string = sprintf_g('SCUPDATE_14', received / SIZE_MB, total / SIZE_MB);
    };
    const early = takeEarlyArchive(this._xls_version, onProgress);
    if (early) {
      void early.then(receive);
      return;
    }
    http.origin<Uint8Array | null>(
      this._xls_url,
      { method: 'GET', retryTimes: 1, onProgress },
      (error: string, bytes: Uint8Array | null) => receive(error || !bytes ? null : new Archive(bytes)),
    );
  }

  private again(action: () => void): void {
    const { run } = this;
    if (++this.tries >= TRIES) this.failed();
    else setTimeout(() => run === this.run && action(), 1000);
  }

  private unZipXls(archive: Archive): void {
    trackLoadStep(OstrelLoadStep.XLS_LOAD_START);
    try {
      this._zip_list = archive.open();
      if (!this._zip_list.length) throw new Error('it is empty');
      this._zip_obj = archive;
    } catch (error) {
      console.error('The configuration archive cannot be opened:', error);
      trackLoadStep(OstrelLoadStep.XLS_LOAD_FAIL);
      this.again(() => this.loadzip());
      return;
    }
    this._xls_cur = 0;
    this._xls_max = this._zip_list.length;
  }

  /** Parses as many tables as fit into this frame's time budget. Before that, it prepares the early archive. */
  step(): void {
    if (!this._zip_obj) prepareArchive();
    const end = performance.now() + FRAME_SHARE;
    while (this._zip_obj && performance.now() < end) {
      const entry = this._zip_list[this._xls_cur]!;
      this.unzipOneFinish(entry, this._zip_obj.text(entry));
    }
  }

  private unzipOneFinish(name: string, text: string): void {
    if (text) {
      try {
        gxls.set(name.slice(0, -EXTENSION.length), JSON.parse(text) as Table);
      } catch (error) {
        // The digest matched, so downloading again wouldn't help. The game can run without one table.
        console.error(`${name} is no table:`, error);
      }
    }
    this._xls_cur++;
    this.bar.string = sprintf_g('SCUPDATE_10', this._xls_cur, this._xls_max);
    if (this._xls_cur < this._xls_max) {
      this.bar.extra(this._xls_cur / this._xls_max, 0.85);
      return;
    }
    this._zip_obj = null;
    this.finish();
  }

  private finish(): void {
    try {
      gxls.init();
    } catch (error) {
      console.error('The tables do not fit this client:', error);
      trackLoadStep(OstrelLoadStep.XLS_LOAD_FAIL);
      this.failed();
      return;
    }
    this.bar.free();
    RechargeUtils.loadChannelProduct();
    sdk.onMsg(SdkMsg.LOAD_STATE, LoadState.LOADED_XLS);
  }
}
