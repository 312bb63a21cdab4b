// Expo's set-up, which runs next, puts the phone's `fetch` in its place.
globalThis.nodeFetch = fetch;
