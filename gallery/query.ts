/** What the page's address asks for: `?show=toasts&theme=night`. */
export const query: Readonly<Record<string, string>> = Object.fromEntries(
  new URLSearchParams(location.search),
);
