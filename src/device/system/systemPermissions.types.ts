/** The permissions that the app asks for, by what they are for. */
export type PermissionName =
  'notifications' | 'camera' | 'location' | 'calendar' | 'readStorage' | 'writeStorage' | 'media'
