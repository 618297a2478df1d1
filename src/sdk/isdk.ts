import type { HostCallback } from './gjsf';
import { EAccountPlatform, ELoginType } from './messages/channels';
import type { MessageHandlers, SdkMessages, SdkMsg } from './messages/sdkMsg';
import { storedFiles } from './native/storedFiles';

type Answer<M extends keyof SdkMessages> = ReturnType<SdkMessages[M]> | undefined;

/**
 * Base class of the platform adapters, which override what their platform supports. Results arrive asynchronously
 * through `gjsf`, so callers pass the name of a callback.
 */
export abstract class ISDK {
  /** The messages that the platform supports; `msgTest` checks this list. */
  readonly msglist: readonly SdkMsg[] = [];
  #handlers: MessageHandlers | undefined;

  // Values sent with the login request
  get platForm(): EAccountPlatform {
    return EAccountPlatform.WEB;
  }
  /** A unique id of this device. */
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
  /** The channel, usually one of `ESDKType`. Purchase rows hold their product id in the column of this name. */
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

  /** Sends a message to the platform. Returns undefined if the adapter doesn't handle it. */
  onMsg<M extends keyof SdkMessages>(message: M, ...data: Parameters<SdkMessages[M]>): Answer<M> {
    this.#handlers ??= this.messages();
    const handler = this.#handlers[message] as ((...data: Parameters<SdkMessages[M]>) => Answer<M>) | undefined;
    return handler?.(...data);
  }

  /** The messages that the adapter acts on. */
  protected messages(): MessageHandlers {
    return {};
  }

  /** Called each time the login screen opens. */
  init(): void {}

  /** If this returns false, the game waits for `SdkEvent.START`. */
  isStart(): boolean {
    return true;
  }

  abstract login(kind: string, cbName: HostCallback, extra?: object): void;
  abstract logout(cbName: HostCallback): void;
  abstract switchAccount(cbName: HostCallback): void;

  /** Pays for an order created by the server. `ext` is JSON that the server passes on to the platform. */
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

  /** The native app's version, or 0 outside an app. */
  nativeVersion(): number {
    return 0;
  }

  // Persistent files, available only in a native app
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
