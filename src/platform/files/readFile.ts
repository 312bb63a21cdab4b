/** By XMLHttpRequest: on a phone only its blobs can be uploaded again. */
export const readFile = (uri: string) =>
  new Promise<Blob>((resolve, reject) => {
    const request = new XMLHttpRequest();

    const fail = () => reject(new Error('The file cannot be read'));

    // A local file has no status, or 200.
    request.onload = () => (request.status < 400 ? resolve(request.response as Blob) : fail());
    request.onerror = fail;
    request.open('GET', uri);
    request.responseType = 'blob';
    request.send();
  });
