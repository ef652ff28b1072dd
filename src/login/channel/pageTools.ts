/** What a channel's own scripts expect of the page. */
export const pageTools = {
  showAdTips(): void {
    console.log('请检查浏览器是否开启了广告拦截，如开启，可能导致一些资源加载失败');
  },
  /** Saves what lies at an address as a file. */
  downloadFile(address: string, name: string): void {
    const link = document.createElement('a');
    Object.assign(link, { href: address, download: name, target: '_blank' });
    link.dispatchEvent(new MouseEvent('click'));
  },
  /** Of each character, the low 8 bits count. */
  base64_encode: (text: string): string =>
    btoa(text.replace(/[\s\S]/g, (it) => String.fromCharCode(it.charCodeAt(0) & 255))),
};
