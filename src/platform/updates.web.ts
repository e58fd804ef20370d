/** The page's own script, whose name has a hash of all that it loads. */
const entryOf = (page: Document) =>
  page.querySelector('body > script[src*="/index-"]')?.getAttribute('src') ?? undefined;

/** Resolves to whether the server has another version than the one that the page was loaded with. */
export const downloadUpdate = async (): Promise<boolean> => {
  const running = entryOf(document);
  if (!running) return false;
  const response = await fetch('/', { cache: 'no-cache' });
  const latest = entryOf(new DOMParser().parseFromString(await response.text(), 'text/html'));
  return latest !== undefined && latest !== running;
};

export const restartWithUpdate = async (): Promise<void> => location.reload();
