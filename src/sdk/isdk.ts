import type { HostCallback } from './gjsf';
import { EAccountPlatform, ELoginType } from './messages/channels';
import type { MessageHandlers, SdkMessages, SdkMsg } from './messages/sdkMsg';
import { storedFiles } from './native/storedFiles';

type Answer<M extends keyof SdkMessages> = ReturnType<SdkMessages[M]> | undefined;

/**
 * The game's way to its platform. Answers come later, through `gjsf`: who asks for one passes the name of the callback.
 * An adapter overrides what its platform can do.
 */
export abstract class ISDK {
  /** What the platform can do, for `msgTest`. */
  readonly msglist: readonly SdkMsg[] = [];
  #handlers: MessageHandlers | undefined;

  // Facts that go along with a login
  get platForm(): EAccountPlatform {
    return EAccountPlatform.WEB;
  }
  /** Tells this device from others. */
  get device(): string {
    return 'web';
  }
  get gameId(): string {
    return '1';
  }
  get appId(): string {
    return '1';
  }
  get versionCode(): string {
    return '1';
  }
  /** The channel, mostly one of `ESDKType`. A purchase has its product id in the cell of this name. */
  get sdkType(): string {
    return '1';
  }
  get loginType(): ELoginType {
    return ELoginType.WEB;
  }
  /** Whether the platform's sharing tells the server who invited a new player. */
  readonly canInvite: boolean = false;

  /** Further members of the login request. */
  get loginExtra(): Record<string, string> {
    return {};
  }

  msgTest(message: SdkMsg): boolean {
    return this.msglist.includes(message);
  }

  /** Tells or asks the platform something; nothing comes back from one that doesn't know the message. */
  onMsg<M extends keyof SdkMessages>(message: M, ...data: Parameters<SdkMessages[M]>): Answer<M> {
    this.#handlers ??= this.messages();
    const handler = this.#handlers[message] as ((...data: Parameters<SdkMessages[M]>) => Answer<M>) | undefined;
    return handler?.(...data);
  }

  /** The messages that the adapter acts on. */
  protected messages(): MessageHandlers {
    return {};
  }

  /** At each start of the login screen. */
  init(): void {}

  /** False: the game waits for the event `SdkEvent.START`. */
  isStart(): boolean {
    return true;
  }

  abstract login(kind: string, cbName: HostCallback, extra?: object): void;
  abstract logout(cbName: HostCallback): void;
  abstract switchAccount(cbName: HostCallback): void;

  /** Pays for an order that the server has made; `ext` is what the server wants the platform to know, as JSON. */
  abstract shop(
    productId: string,
    productName: string,
    price: number,
    orderId: string,
    serverId: string,
    serverName: string,
    cbName: HostCallback,
    ext?: string,
  ): void;

  /** 0 without an app around the game. */
  nativeVersion(): number {
    return 0;
  }

  // Files that outlast the run, where an app keeps them
  writeToFile(path: string, data: string | Uint8Array, isBytes: boolean, overwrites: boolean): boolean {
    return storedFiles.write(path, data, isBytes, overwrites);
  }
  /** False when there is no such file. */
  readFromFile(path: string, isBytes: true): Uint8Array | false;
  readFromFile(path: string, isBytes: false): string | false;
  readFromFile(path: string, isBytes: boolean): Uint8Array | string | false {
    return storedFiles.read(path, isBytes);
  }
  renameFile(from: string, to: string): boolean {
    return storedFiles.rename(from, to);
  }

  /** Repairs an installation by removing what was downloaded. */
  cleanOldAssets(): void {}

  openGm(_cbName: HostCallback): void {}
  showAds(_cbName: HostCallback): void {}
  openGmTools(_cbName: HostCallback): void {}
}
