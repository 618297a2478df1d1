import { deviceStorage } from '../data/deviceStorage';
import { parseJsonList } from '../data/json';

const SWITCH = 'AssetRecorderSwtich';
const RECORDS = 'AssetRecorder';

/** A developer tool that records a list of assets in device storage while the stored switch is "true". */
class AssetRecorder {
  private records: string[] | null = null;
  private isOn = false;

  addRecord(entry: string): void {
    if (!this.records) {
      this.isOn = deviceStorage().getItem(SWITCH) === 'true';
      this.records = parseJsonList<string>(deviceStorage().getItem(RECORDS));
    }
    if (!this.isOn || this.records.includes(entry)) return;
    this.records.push(entry);
    deviceStorage().setItem(RECORDS, JSON.stringify(this.records));
  }
}

export const assetRecorder = new AssetRecorder();
