/*
 * Edits the settings of a test client that are kept in device storage: host, version, account and
 * the table debug switch. Typed hosts and versions and the switch are stored at once without a
 * restart, while the buttons of the server and account rows store their values and go back to the
 * login. The third list shows the cached tables and is drawn again after each drop.
 */
import { gd, gxls } from '@/game';
import {
  createDialog,
  EditBox,
  type ETileListView,
  fill,
  ink,
  type Node,
  part,
  type TileNode,
  type Toggle,
  UIBase,
} from '@/ui';
import { deviceStorage } from '@/core/data/deviceStorage';
import { config } from '@/core/start/config';
import { gjsf } from '@/sdk/gjsf';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXlsCache: void;
  }
}

interface Server {
  /** The caption's text key. */
  tid: string;
  /** Empty for the build's own. */
  host: string;
  version: string;
}

const servers: Server[] = [
  { tid: 'DEBUG_SERVER_MAIN', host: import.meta.env.VITE_GAME_HOST ?? '', version: '0.0.1' },
  { tid: 'DEBUG_SERVER_TEST', host: import.meta.env.VITE_TEST_HOST ?? 'http://127.0.0.1:7200', version: '0.0.1' },
];
const LOCAL_HOST = import.meta.env.VITE_LOCAL_HOST ?? 'http://localhost:7200';

/**
 * A missing key reads as an empty string, the same as an empty setting.
 */
const stored = (key: string) => deviceStorage().getItem(key) ?? '';

/**
 * An empty value removes the key, so clearing a box takes the setting away instead of storing a
 * blank one.
 */
function store(key: string, value: string): void {
  if (value) deviceStorage().setItem(key, value);
  else deviceStorage().removeItem(key);
}

/**
 * Everything is stored before the return to the login. Keys that aren't passed keep their values:
 * the local host button, for instance, leaves the stored version alone.
 */
function restartWith(settings: Record<string, string>): void {
  for (const [key, value] of Object.entries(settings)) store(key, value);
  gjsf.backToLogin();
}

/** Chooses the server and the account of a test client, and drops the table overrides on this device. */
export class LyXlsCache extends UIBase {
  content!: Node;
  overrides!: ETileListView<string>;
  servers!: ETileListView<Server>;
  accounts!: ETileListView<string>;
  ebHost!: EditBox;
  ebVersion!: EditBox;
  xlsDebug!: Toggle;

  override init(): void {
    createDialog({ host: this, content: this.content, tid: 'DEBUG_DEVICE' });
    const { ebHost, ebVersion, xlsDebug } = this;
    ebHost.text = config.HOST;
    // The version is just a hint, so the box stays empty until someone types in it, unlike the
    // host box.
    ebVersion.placeholder = config.VERSION;
    xlsDebug.isChecked = stored('XLS-DEBUG') === 'TRUE';
    ebHost.node.on('editing-ended', () => store('host', ebHost.text), this);
    ebVersion.node.on('editing-ended', () => store('version', ebVersion.text), this);
    xlsDebug.node.on('toggle', () => store('XLS-DEBUG', xlsDebug.isChecked ? 'TRUE' : ''), this);
    fill(this, {
      btnClear: () => this.dropOverrides(gxls.cachedNames()),
      btnLocalHost: () => restartWith({ host: LOCAL_HOST }),
    });
    this.servers.setRows(servers, this.drawServer);
    // The empty string in front adds the row for typing a new account, even when the history is
    // empty.
    this.accounts.setRows(['', ...gd.local.get<string[]>('ACCOUNT_HISTORY', [])], this.drawAccount);
    this.overrides.setRows(gxls.cachedNames(), this.drawOverride);
  }

  private dropOverrides(names: readonly string[]): void {
    for (const name of names) gxls.cache(name);
    // Reads the names again, so that the list shows what is still cached.
    this.overrides.setRows(gxls.cachedNames(), this.drawOverride);
  }

  private drawOverride(cell: TileNode, name: string): void {
    fill(cell, { Label: name, Button: () => this.dropOverrides([name]) });
  }

  private drawServer(cell: TileNode, { tid, host, version }: Server): void {
    fill(cell, {
      Label: { tid, color: stored('host') === host ? ink.darkGood : ink.dark },
      Button: () => restartWith({ host, version }),
    });
  }

  /** The empty account is the row in which a new one is typed. */
  private drawAccount(cell: TileNode, account: string): void {
    // Without the first test, the typing row would count as current while no account is stored,
    // and its button would be disabled.
    const isCurrent = !!account && account === stored('ACCOUNT');
    const typed = part(cell, 'EditBox', EditBox);
    fill(cell, {
      EditBox: !account,
      Label: {
        show: !!account,
        text: account,
        color: isCurrent ? ink.darkBad : ink.dark,
        click: () => sdk.onMsg(SdkMsg.CLIP_BOARD, account),
      },
      ok: {
        tid: account ? 'DEBUG_USE' : 'DEBUG_NEW_ACCOUNT',
        disabled: isCurrent,
        // The box is read on the tap, not while drawing. If it is empty too, the stored account is
        // removed.
        click: () => restartWith({ ACCOUNT: account || typed.text }),
      },
    });
  }
}
