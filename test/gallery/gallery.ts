/**
 * Shows every control, clip and widget with the sandbox's data, without a login. Run `npm start`, then open
 * /test/gallery/ for the list of pages. `?page=popups` is one of them.
 *
 * Each file in `pages/` is a page. Its default export puts things onto the stage.
 */
const pages = Object.entries(import.meta.glob<{ default: () => void }>('./pages/*.ts')).map(
  ([file, load]) => [file.replace(/.*\/|\.ts/g, ''), load] as const,
);
const wanted = new URLSearchParams(location.search).get('page') ?? '';

/** Loads the client and shows a page. The list does without the client, because some tests open it as an empty page. */
async function show(): Promise<void> {
  const { openGallery } = await import('./openGallery');
  await openGallery(Object.fromEntries(pages), wanted);
  document.title = 'ready';
}

if (pages.some(([name]) => name === wanted)) show();
else {
  for (const [name] of pages) {
    const link = Object.assign(document.createElement('a'), { href: `?page=${name}`, textContent: name });
    document.body.append(link);
  }
}
