// The local server puts this script into the page that it hands out, ahead of the client.
{
  // Some privacy extensions hide it.
  const { language = '' } = navigator;
  const chinese = /hant|^zh-(tw|hk|mo)/i.test(language) ? 'zh-tw' : 'zh';
  globalThis.GAME_LANGUAGE = language.startsWith('zh') ? chinese : 'en';
  // Set this early, because Firefox offers to translate a page that is in another language than the browser.
  document.documentElement.lang = GAME_LANGUAGE;

  const address = new URLSearchParams(location.search);
  try {
    if (!address.has('prefab')) {
      if (address.has('lang')) localStorage.LAN_CODE = address.get('lang');
      restoreOwnAccount();
      if (address.get('account')) playAs(address.get('account'));
    }
  } catch {
    // The client tells the player when the browser refuses to store anything.
  }

  /** Earlier versions put the player's own account aside while another one was in use. */
  function restoreOwnAccount() {
    if (!('OWN_ACCOUNT' in localStorage)) return;
    localStorage.ACCOUNT = localStorage.OWN_ACCOUNT;
    delete localStorage.OWN_ACCOUNT;
  }

  /**
   * Keeps the account of this page out of the browser's storage. Other tabs may play with other accounts at the same time,
   * and the stored name is the only key to the player's own.
   */
  function playAs(account) {
    const { getItem, setItem, removeItem } = Storage.prototype;
    Object.assign(Storage.prototype, {
      getItem(key) {
        return key === 'ACCOUNT' ? account : getItem.call(this, key);
      },
      setItem(key, value) {
        if (key === 'ACCOUNT') account = value;
        else setItem.call(this, key, value);
      },
      removeItem(key) {
        if (key === 'ACCOUNT') account = null;
        else removeItem.call(this, key);
      },
    });
  }
}
