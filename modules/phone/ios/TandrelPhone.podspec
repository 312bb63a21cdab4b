Pod::Spec.new do |s|
  s.name             = 'TandrelPhone'
  s.version          = '1.0.0'
  s.summary          = 'What Tandrel needs of an iPhone and no library offers'
  s.author           = 'Tandrel'
  s.homepage         = 'https://www.tandrel.example'
  s.platforms        = { :ios => '16.4' }
  s.swift_version    = '5.9'
  s.source           = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'

  s.source_files        = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
