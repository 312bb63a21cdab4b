export type PhotoAlbum = {
  /** Needs the permission "photoLibrary". `uri` is a local file's. An album that is named is made if need be. */
  save(uri: string, type: 'photo' | 'video', album?: string): Promise<void>;
};
