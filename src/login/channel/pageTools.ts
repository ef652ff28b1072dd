/** Functions that a channel's own scripts expect to find in the page. */
export const pageTools = {
  showAdTips(): void {
    console.log('请检查浏览器是否开启了广告拦截，如开启，可能导致一些资源加载失败');
  },
  /** Downloads a file from an address. */
  downloadFile(address: string, name: string): void {
    const link = document.createElement('a');
    Object.assign(link, { href: address, download: name, target: '_blank' });
    link.dispatchEvent(new MouseEvent('click'));
  },
  /** Encodes only the low 8 bits of each character. */
  base64_encode: (text: string): string =>
    btoa(text.replace(/[\s\S]/g, (it) => String.fromCharCode(it.charCodeAt(0) & 255))),
};
